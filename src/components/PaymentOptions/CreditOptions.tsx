import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { Divider } from '@/components/kit/Divider/Divider';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { sum } from '@/domain/prices';
import {
  getPaymentBalanceSelector,
  selectCreditLimit,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import { enterCredit, updateUsedCredit } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { Colors } from '@/theme/colors';
import { showToastSuccess } from '@/utils/toast';
import { useSheet } from '@/utils/useSheet';
import { BalanceInput } from './BalanceInput';

/** How much of her credit line pays; it counts once she has applied it, or goes on. */
export const CreditOptions = () => {
  const dispatch = useDispatch();
  const limit = useSelector(selectCreditLimit);
  const { usedCredit, enteredCredit, amountNow, needsCreditCode } =
    useSelector(getPaymentBalanceSelector);
  // Without one that waits to be applied, what pays is shown, whatever else has lowered it.
  const amount = enteredCredit ?? usedCredit;
  const sheet = useSheet();

  // Ticked alone, it would pay nothing, and what asks for more lies below the screen's edge.
  const askAmount = useEffectEvent(() => amount === 0 && limit > 0 && sheet.open());
  useEffect(() => {
    if (!needsCreditCode) askAmount();
  }, [needsCreditCode]);

  const apply = () => {
    if (amount === 0 && usedCredit === 0) return sheet.open();
    dispatch(updateUsedCredit(amount));
    if (amount > 0) showToastSuccess('Crédito agregado correctamente!');
  };

  return (
    <View style={styles.options}>
      <Text category="b10">Seleccionar monto de mi crédito para usar</Text>
      {limit > 0 && (
        <Touchable role="button" style={styles.row} onPress={sheet.open}>
          <Text category="b10">Crédito</Text>
          <Text category="b10" style={styles.amount}>
            {amount > 0 && `$${amount}`}
          </Text>
          <Text category="t0">+</Text>
        </Touchable>
      )}
      <Divider />
      <View style={styles.row}>
        <Text category="b10" style={styles.total}>
          Total: ${amount || ''}
        </Text>
        <Button appearance="filled-inv" size="large" onPress={apply}>
          Aplicar
        </Button>
      </View>
      <BottomSheetModal
        isVisible={sheet.isOpen}
        handleClose={sheet.close}
        title="Credito"
        showCloseButton
      >
        <BalanceInput
          type="credit"
          // With a 0 there, the button would promise to apply what pays nothing.
          initialValue={String(amount || '')}
          availableValue={limit}
          most={sum([amountNow, usedCredit])}
          onSubmit={(text) => {
            dispatch(enterCredit(Number(text)));
            sheet.close();
          }}
        />
      </BottomSheetModal>
    </View>
  );
};

const styles = StyleSheet.create({
  options: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  amount: { flex: 1, color: Colors.GRAY_800 },
  total: { flex: 1 },
});
