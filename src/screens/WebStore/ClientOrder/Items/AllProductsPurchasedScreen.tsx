import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import type { CustomCart } from '@/domain/clientOrders';
import { findOverpaid } from '@/domain/clientOrderTotals';
import { deleteCustomCartOrder } from '@/state/sociaStore/clientOrderOperations';
import { selectOrderDetails } from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';
import { useSheet } from '@/utils/useSheet';
import { DeleteItemsModalContent } from './DeleteItemsModalContent';

/** Nothing is left to buy, so the order may go. */
export const AllProductsPurchasedScreen = ({ cartId }: { cartId: CustomCart['cart_id'] }) => {
  const dispatch = useDispatch<AppDispatch>();
  const navigation = useNavigation();
  const order = useSelector(selectOrderDetails);
  const { isOpen, open, close } = useSheet();
  return (
    <View style={styles.panel}>
      <CheckCircle width={40} height={40} color={Colors.BRAND_GREEN_700} />
      <Text category="b9" style={styles.text}>
        Ya compraste todos los productos de esta orden
      </Text>
      <LinkButton label="Eliminar orden" onPress={open} />
      <BottomSheetModal
        isVisible={isOpen}
        handleClose={close}
        showCloseButton
        title="Eliminar orden"
      >
        <DeleteItemsModalContent
          description={`Eliminaremos esta orden de tu lista de órdenes de clientes.${order ? tellDebt(order) : ''}`}
          confirmButtonText="Eliminar orden"
          onPress={() => {
            close();
            navigation.goBack();
            void dispatch(deleteCustomCartOrder(cartId));
          }}
          onClose={close}
        />
      </BottomSheetModal>
    </View>
  );
};

/** What her client still owes, or has paid too much, is only noted there. */
const tellDebt = (order: CustomCart): string => {
  const owed = order.selected_payment_option?.payment_detail?.left;
  const overpaid = findOverpaid(order);
  if (overpaid) return ` Recibiste ${formatPrice(overpaid)} de más: ya no verás sus pagos.`;
  return owed ? ` Tu cliente aún te debe ${formatPrice(owed)}: ya no verás sus pagos.` : '';
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, paddingVertical: 48, paddingHorizontal: 16 },
  text: { maxWidth: 320, textAlign: 'center' },
});
