import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { selectPickupStoreName } from '@/state/product/productSelectors';

interface UnavailableModalContentProps {
  /** Adds it all the same, to be picked up elsewhere. */
  addToBag: () => void;
  openAvailability: () => void;
}

/** The chosen size is only in stores, and not in hers. */
export const UnavailableModalContent = ({
  addToBag,
  openAvailability,
}: UnavailableModalContentProps) => {
  const storeName = useSelector(selectPickupStoreName);
  return (
    <View style={styles.content}>
      <Text category="b8" role="heading" style={styles.title}>
        Por el momento no contamos con disponibilidad suficiente de estos artículos para garantizar
        el surtido de tu pedido
      </Text>
      <Text category="b2">Agrega el artículo para recoger en otra tienda...</Text>
      <Button appearance="outline" size="large" onPress={addToBag}>
        {`Agregar de otra tienda distinta${storeName && ` a ${storeName}`}`}
      </Button>
      <Button size="large" onPress={openAvailability}>
        Ver disponibilidad en otras tiendas
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingTop: 20 },
  title: { marginRight: 48 },
});
