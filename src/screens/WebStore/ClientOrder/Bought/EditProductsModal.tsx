import { StyleSheet } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCart, CustomCartItem } from '@/domain/clientOrders';
import { EditableProductsList } from '@/screens/WebStore/ClientOrder/Items/EditableProductsList';
import { sheetPadding } from '@/theme/sheetPadding';

interface EditProductsModalProps {
  itemsList: CustomCartItem[];
  isCashPayment: boolean;
  clientNotes: string;
  cartId: CustomCart['cart_id'];
  isVisible: boolean;
  handleClose: () => void;
}

/** Corrects what was marked as bought. */
export const EditProductsModal = ({ isVisible, handleClose, ...list }: EditProductsModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={handleClose}
    swipeDirection={null}
    showCloseButton
    fullScreen
    accessibilityLabel="Editar Productos"
  >
    <Text category="t2" role="heading" style={styles.title}>
      Editar Productos
    </Text>
    <CustomScrollView style={styles.body} contentContainerStyle={styles.content}>
      <EditableProductsList {...list} isEditingPurchasedProducts />
    </CustomScrollView>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  title: { marginTop: sheetPadding.paddingTop, marginLeft: 16, marginRight: 56 },
  body: { flex: 1 },
  content: { padding: 16, paddingBottom: 32 },
});
