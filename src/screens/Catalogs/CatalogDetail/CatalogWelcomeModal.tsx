import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { column } from '@/theme/surfaces';
import { WelcomeCatalog } from './WelcomeCatalog';

/** What she can make of a catalog, before she begins. */
export const CatalogWelcomeModal = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.page}>
    <View style={styles.field}>
      <WelcomeCatalog width={260} height="100%" />
    </View>
    <CustomScrollView style={styles.text} contentContainerStyle={styles.content}>
      <Text category="t2" role="heading">
        Bienvenida a la nueva función de Compartir Catálogo
      </Text>
      <Text category="b2">
        En solo 3 pasos, agregarás fácilmente precios al catálogo digital, generarás una página de
        bienvenida y estará listo para compartirlo con tus clientes
      </Text>
      <Button size="large" onPress={onClose}>
        Empezar Ahora
      </Button>
    </CustomScrollView>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  field: {
    flex: 1,
    minHeight: 160,
    alignItems: 'center',
    paddingVertical: 32,
    backgroundColor: Colors.BRAND_BLUE_100,
  },
  // As high as its words, unless the screen is small.
  text: { flexGrow: 0, flexShrink: 1 },
  content: { ...column, gap: 16, padding: 24 },
});
