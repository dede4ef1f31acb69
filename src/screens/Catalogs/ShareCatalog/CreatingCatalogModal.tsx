import { StyleSheet, View } from 'react-native';
import { Catalogs } from '@/assets/icons/Catalogs';
import { Pulse } from '@/components/kit/Skeleton/Pulse';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface CreatingCatalogModalProps {
  title?: string;
  subtitle?: string;
}

/** What she looks at while the shop makes her catalog. */
export const CreatingCatalogModal = ({
  title = 'Creando tu catálogo',
  subtitle = 'Este proceso puede tardar de 2 a 3 minutos.',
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
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { textAlign: 'center' },
});
