import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { selectUserFavoriteStore } from '@/state/user/userStoreSelectors';
import { sheetPadding } from '@/theme/sheetPadding';
import type { InventoryAvailability } from './useAvailabilityQuestions';

interface ProductAvailabilityModalProps {
  /** Without it there is nothing to ask. */
  availability?: InventoryAvailability;
  handleAddProduct: () => void;
  handleModalClose: () => void;
}

export const ProductAvailabilityModal = ({
  availability,
  handleAddProduct,
  handleModalClose,
}: ProductAvailabilityModalProps) => {
  const store = useSelector(selectUserFavoriteStore);
  return (
    <BottomSheetModal
      isVisible={availability !== undefined}
      handleClose={handleModalClose}
      showCloseButton
      accessibilityLabel="Disponibilidad del producto"
    >
      <View style={styles.content}>
        <Text category="b3" style={styles.text}>
          {availability && describe(availability, `tu tienda ${store}`.trim())}
        </Text>
        <Button size="large" onPress={handleAddProduct}>
          Agregar
        </Button>
      </View>
    </BottomSheetModal>
  );
};

const describe = (
  { favoriteStoreInventory, darkStoreInventory }: InventoryAvailability,
  store: string,
) => {
  if (darkStoreInventory) {
    return `Por el momento, este producto está agotado en ${store}, pero está disponible para entrega a domicilio. ¿Quieres agregarlo al pedido?`;
  }
  if (favoriteStoreInventory) {
    return `Por el momento, este producto no está disponible para entrega a domicilio, pero se encuentra en ${store}. ¿Quieres agregarlo al pedido?`;
  }
  return `Por el momento, este producto está agotado en ${store} y no está disponible para entrega a domicilio. ¿Quieres agregarlo al pedido?`;
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 24 },
  text: { paddingRight: 40 },
});
