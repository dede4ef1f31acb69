import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { selectCanBuy, selectIsSentHome } from '@/state/product/productSelectors';

interface NotInStoreProps {
  addToBag: () => void;
  openStores: () => void;
  onClose: () => void;
}

/** A list is for a visit to her store, which lacks the size; it may still come home. */
export const NotInStore = ({ addToBag, openStores, onClose }: NotInStoreProps) => {
  const canBuy = useSelector(selectCanBuy);
  const isSentHome = useSelector(selectIsSentHome);
  return (
    <View style={styles.content}>
      <Text category="b8" style={styles.text}>
        {isSentHome
          ? 'Este producto no se encuentra en tu tienda preferida, pero podemos enviarlo a tu domicilio'
          : 'Este producto no se encuentra en tu tienda preferida ni está disponible para entrega a domicilio'}
      </Text>
      {isSentHome ? (
        <Button size="large" disabled={!canBuy} onPress={addToBag}>
          Agregar a bolsa
        </Button>
      ) : (
        <Button size="large" onPress={openStores}>
          Ver disponibilidad en otras tiendas
        </Button>
      )}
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
