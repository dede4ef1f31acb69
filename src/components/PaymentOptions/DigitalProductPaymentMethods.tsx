import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Lock } from '@/components/kit/Lock/Lock';
import { initializePaymentGateway } from '@/state/checkout/checkoutPaymentOperations';
import { getPaymentBalanceSelector } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { BalanceAndCredit } from './BalanceAndCredit';
import { GatewayRadio } from './GatewayRadio';
import { PayInStoreRadio } from './PayInStoreRadio';

/** With what a purchase is paid that isn't sent to anybody. */
export const DigitalProductPaymentMethods = ({ disabled }: { disabled: boolean }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { total } = useSelector(getPaymentBalanceSelector);
  const isMember = useSelector(selectUserIsSocia);

  useEffect(() => {
    dispatch(initializePaymentGateway(total));
  }, [dispatch, total]);

  return (
    <Lock isLocked={disabled} style={styles.block}>
      <BalanceAndCredit />
      <GatewayRadio />
      {isMember && <PayInStoreRadio />}
    </Lock>
  );
};

const styles = StyleSheet.create({ block: { gap: 16 } });
