import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BalanceAndCredit } from '@/components/PaymentOptions/BalanceAndCredit';
import { GatewayRadio } from '@/components/PaymentOptions/GatewayRadio';
import { PayInStoreRadio } from '@/components/PaymentOptions/PayInStoreRadio';
import { initializePaymentGateway } from '@/state/checkoutPayment/checkoutPaymentOperations';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';

/** With what a purchase is paid that isn't sent to anybody. */
export const DigitalProductPaymentMethods = ({ disabled }: { disabled: boolean }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { total } = useSelector(getPaymentBalanceSelector);
  const isMember = useSelector(selectUserIsSocia);

  useEffect(() => {
    dispatch(initializePaymentGateway(total));
  }, [dispatch, total]);

  return (
    <View aria-disabled={disabled} pointerEvents={disabled ? 'none' : 'auto'} style={styles.block}>
      <BalanceAndCredit />
      <GatewayRadio />
      {isMember && <PayInStoreRadio />}
    </View>
  );
};

const styles = StyleSheet.create({ block: { gap: 16 } });
