import { StyleSheet, View } from 'react-native';
import { Catalogs } from '@/assets/icons/Catalogs';
import { Button } from '@/components/kit/Button/Button';
import { Pulse } from '@/components/kit/Skeleton/Pulse';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface CreatingCatalogModalProps {
  title?: string;
  subtitle?: string;
  /** Lets her do something else meanwhile. */
  onLeave?: () => void;
}

/** What she looks at while the shop makes her catalog. */
export const CreatingCatalogModal = ({
  title = 'Creando tu catálogo',
  subtitle = 'Este proceso puede tardar de 2 a 3 minutos.',
  onLeave,
}: CreatingCatalogModalProps) => (
  <View style={styles.page} role="status">
    <Pulse>
      <Catalogs width={80} height={80} color={Colors.BRAND_PINK_500} />
    </Pulse>
    <Text category="t2" style={styles.text}>
      {title}
    </Text>
    <Text category="b2" style={styles.text}>
      {subtitle}
    </Text>
    <Text category="b2" style={styles.text}>
      Puedes seguir usando la app: lo encontrarás en Catálogos cuando esté listo.
    </Text>
    {onLeave && (
      <Button appearance="outline" size="large" style={styles.button} onPress={onLeave}>
        Seguir en la app
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 16 },
});
