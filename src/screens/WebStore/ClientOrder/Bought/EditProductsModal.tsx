import { StyleSheet } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import type { CustomCart, CustomCartItem } from '@/domain/clientOrders';
import { EditableProductsList } from '@/screens/WebStore/ClientOrder/Items/EditableProductsList';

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
    title="Editar Productos"
  >
    <CustomScrollView style={styles.body} contentContainerStyle={styles.content}>
      <EditableProductsList {...list} isEditingPurchasedProducts />
    </CustomScrollView>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  body: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 32 },
});
