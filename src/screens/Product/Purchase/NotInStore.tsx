import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { selectCanBuy } from '@/state/product/productSelectors';

interface NotInStoreProps {
  addToBag: () => void;
  onClose: () => void;
}

/** A list is for a visit to her store, which lacks the size; it can still come home. */
export const NotInStore = ({ addToBag, onClose }: NotInStoreProps) => {
  const canBuy = useSelector(selectCanBuy);
  return (
    <View style={styles.content}>
      <Text category="b8" style={styles.text}>
        Este producto no se encuentra en tu tienda preferida, pero podemos enviarlo a tu domicilio
      </Text>
      <Button size="large" disabled={!canBuy} onPress={addToBag}>
        Agregar a bolsa
      </Button>
      <Button appearance="outline" size="large" onPress={onClose}>
        Cancelar
      </Button>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingTop: 20 },
  text: { marginRight: 48 },
});
