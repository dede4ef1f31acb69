/*
 * Asks whether a product should stay in the order although it can't be had everywhere. The
 * question it is given both opens the sheet and fills it; the answer goes back through two
 * callbacks, and no state is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { selectUserFavoriteStore } from '@/state/user/userStoreSelectors';
import { sheetPadding } from '@/theme/sheetPadding';
import type { Question } from './useAvailabilityQuestions';

interface ProductAvailabilityModalProps {
  /**
   * Undefined hides the sheet, and its text is then left out as well.
   */
  question?: Question;
  handleAddProduct: () => void;
  /**
   * Closing counts as a no: ProductRowsForm removes the row on it, whereas handleAddProduct keeps
   * the row and just drops the question.
   */
  handleModalClose: () => void;
}

export const ProductAvailabilityModal = ({
  question,
  handleAddProduct,
  handleModalClose,
}: ProductAvailabilityModalProps) => {
  // If the name is empty, the trim further down leaves "tu tienda" without a space before the
  // comma.
  const store = useSelector(selectUserFavoriteStore);
  return (
    <BottomSheetModal
      isVisible={question !== undefined}
      handleClose={handleModalClose}
      showCloseButton
      accessibilityLabel="Disponibilidad del producto"
    >
      <View style={styles.content}>
        {question && (
          <View style={styles.text}>
            <Text category="b9">
              {question.productId}, talla {question.size}
            </Text>
            <Text category="b3">
              {describe(question.availability, `tu tienda ${store}`.trim())}
            </Text>
          </View>
        )}
        <Button size="large" onPress={handleAddProduct}>
          Agregar
        </Button>
      </View>
    </BottomSheetModal>
  );
};

const describe = (
  { favoriteStoreInventory, darkStoreInventory }: Question['availability'],
  store: string,
) => {
  // Home delivery is looked at first, and its sentence also says that the store has none. It fits
  // a favoriteStoreInventory of 0 with a darkStoreInventory of 3, for example.
  if (darkStoreInventory) {
    return `Por el momento, este producto está agotado en ${store}, pero está disponible para entrega a domicilio. ¿Quieres agregarlo al pedido?`;
  }
  // Reached only without stock for delivery: 2 in the store and 0 for delivery end here.
  if (favoriteStoreInventory) {
    return `Por el momento, este producto no está disponible para entrega a domicilio, pero se encuentra en ${store}. ¿Quieres agregarlo al pedido?`;
  }
  // Neither place has it, yet she may still add it.
  return `Por el momento, este producto está agotado en ${store} y no está disponible para entrega a domicilio. ¿Quieres agregarlo al pedido?`;
};

const styles = StyleSheet.create({
  content: { ...sheetPadding, gap: 24 },
  text: { gap: 8, paddingRight: 40 },
});
