import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ClosedPlace } from '@/components/kit/BottomSheetModal/closedPlace';
import { Button } from '@/components/kit/Button/Button';
import { Text } from '@/components/kit/Text/Text';
import { getPaymentInfo } from '@/state/checkout/checkoutPaymentOperations';
import {
  chooseBalance,
  chooseCredit,
  confirmCredit,
  rereadFunds,
} from '@/state/checkout/choosePayment';
import {
  getPaymentBalanceSelector,
  selectCreditLimit,
  selectNeedsCreditCode,
  selectUsableBalance,
} from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { useFreshData } from '@/utils/useFreshData';
import { AmountCheck } from './AmountCheck';
import { BalanceOptions } from './BalanceOptions';
import { CreditOptions } from './CreditOptions';
import { CreditOTPModal } from './CreditOTPModal';
import { HeldFunds } from './HeldFunds';

const CAN_PAY = 'Para esta compra puedes utilizar tu saldo o línea de crédito disponible';
const NONE = 'No tienes saldo o crédito disponible';
const NOT_FOR_LAYAWAYS = 'Para apartar no se usan vales, notas de cambio ni crédito';

/** What she holds with the shop, and her credit line, as ways to pay. Asked for when she wants it. */
export const BalanceAndCredit = () => {
  const dispatch = useDispatch<AppDispatch>();
  const payment = useSelector(getPaymentBalanceSelector);
  const limit = useSelector(selectCreditLimit);
  const needsCode = useSelector(selectNeedsCreditCode);
  const balance = useSelector(selectUsableBalance);
  const { credit, creditCanBuy, semesterActivation, loading, apartado } = payment;
  // Her credit stays chosen while she looks at another step; its code is asked for back here.
  const isFoldedUp = use(ClosedPlace);
  const [isAskedFor, setAskedFor] = useState(loading === Status.SUCCESS);
  useFreshData(() => dispatch(rereadFunds()));

  if (loading === Status.LOADING || (loading === Status.IDLE && !isAskedFor)) {
    return (
      <Button
        appearance="filled-inv"
        size="large"
        testID="show-cart-button"
        isLoading={loading === Status.LOADING}
        onPress={() => {
          setAskedFor(true);
          void dispatch(getPaymentInfo());
        }}
      >
        Consultar saldo y crédito
      </Button>
    );
  }
  const { isCreditUnknown } = payment;
  if (loading === Status.FAILED || (isCreditUnknown && payment.balance === 0)) {
    return (
      <Button appearance="filled-inv" size="large" onPress={() => void dispatch(getPaymentInfo())}>
        Volver a consultar saldo y crédito
      </Button>
    );
  }
  // Nothing is left that the one could pay beside the other.
  const isCovered = payment.total === 0;
  const isBalanceIdle = isCovered && payment.usedBalance === 0;
  const isCreditIdle = isCovered && payment.usedCredit === 0;
  const funds = payment.balance > 0 || credit > 0 ? CAN_PAY : NONE;
  // She may have read of more before she chose a layaway.
  const isMoreThanOffered = apartado.selected && payment.balance + credit > balance;
  return (
    <View style={styles.block}>
      <Text category="b3">{isMoreThanOffered ? NOT_FOR_LAYAWAYS : funds}</Text>
      <HeldFunds key={`saldo ${payment.balance}`} name="saldo" />
      <HeldFunds key={`crédito ${credit}`} name="crédito" />
      {balance > 0 && (
        <AmountCheck
          type="balance"
          amount={balance}
          checked={payment.balanceChosen && !isBalanceIdle}
          disabled={isBalanceIdle}
          onToggleCheck={(isOn) => void dispatch(chooseBalance(isOn))}
        >
          <BalanceOptions />
        </AmountCheck>
      )}
      {credit > 0 && !apartado.selected && (
        <AmountCheck
          type="credit"
          amount={credit}
          available={limit}
          checked={payment.creditChosen && !isCreditIdle}
          disabled={creditCanBuy === false || isCreditIdle}
          canUseCredit={creditCanBuy}
          semesterActivationValue={semesterActivation}
          onToggleCheck={(isOn) => void dispatch(chooseCredit(isOn))}
        >
          <CreditOptions />
        </AmountCheck>
      )}
      {isCreditUnknown && !apartado.selected && (
        <Button
          appearance="filled-inv"
          size="large"
          onPress={() => void dispatch(getPaymentInfo())}
        >
          Volver a consultar crédito
        </Button>
      )}
      <CreditOTPModal
        isVisible={needsCode && !isFoldedUp}
        handleClose={() => void dispatch(chooseCredit(false))}
        onSuccessValidation={(token) => dispatch(confirmCredit(token))}
      />
    </View>
  );
};

const styles = StyleSheet.create({ block: { gap: 12 } });
