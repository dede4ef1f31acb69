import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { DatePickerModal } from '@/components/kit/DatePickerModal/DatePickerModal';
import { Text } from '@/components/kit/Text/Text';
import { isIos } from '@/config/constants';
import type { CustomCart, CustomCartPayment } from '@/domain/clientOrders';
import {
  dateOfPayment,
  isReceived,
  momentOfDay,
  momentOfPayment,
  readAmount,
  titleOfPayment,
} from '@/domain/clientPayments';
import { toCents } from '@/domain/prices';
import { getCartLoadingStateSelector } from '@/state/cart/cartSelectors';
import { markCartPaymentAsOpen, updateCartPayment } from '@/state/sociaStore/clientOrderOperations';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { areDatesEqual, toLocalDate } from '@/utils/dates';
import { useAppReturn } from '@/utils/useAppReturn';
import { EditAmountModal } from './EditAmountModal';
import { type PaymentChange, PaymentItem } from './PaymentItem';

type PaymentId = CustomCartPayment['id'];

interface PaymentsTabProps {
  order: CustomCart;
  /** Absent until they have been read. */
  payments?: CustomCartPayment[];
}

interface Editing {
  id: PaymentId;
  kind: 'amount' | 'date';
  /** The amount as she is typing it, once she does. */
  text?: string;
}

const FIRST_DAY = new Date(1930, 0, 1);

/** A client's payments, as they are made and corrected. */
export const PaymentsTab = ({ order, payments = [] }: PaymentsTabProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const isBagLoading = useSelector(getCartLoadingStateSelector);
  /** Amounts that she has entered, until the payment is received. */
  const [entered, setEntered] = useState<ReadonlyMap<PaymentId, number>>(new Map());
  const [editing, setEditing] = useState<Editing>();
  const [updating, setUpdating] = useState<ReadonlyMap<PaymentId, PaymentChange>>(new Map());
  const [pickedDate, setPickedDate] = useState<Date>();
  // The order may stay open for days.
  const [today, setToday] = useState(() => new Date());
  useAppReturn(() => setToday(new Date()));

  const edited = payments.find(({ id }) => id === editing?.id);
  const amountOf = (payment: CustomCartPayment) =>
    (!isReceived(payment) && entered.get(payment.id)) || payment.amount;
  const enter = (id: PaymentId, amount: number) =>
    setEntered((others) => new Map(others).set(id, amount));

  const update = async (
    id: PaymentId,
    change: PaymentChange,
    operation: ReturnType<typeof updateCartPayment>,
  ) => {
    setUpdating((others) => new Map(others).set(id, change));
    await dispatch(operation);
    setUpdating((others) => new Map([...others].filter(([other]) => other !== id)));
  };

  const check = (payment: CustomCartPayment, isChecked: boolean) => {
    const paymentId = payment.id;
    const amount = amountOf(payment);
    if (!isChecked) {
      // The rest is divided anew. By a slip, it was still what she received.
      enter(paymentId, amount);
      void update(paymentId, 'payment', markCartPaymentAsOpen({ paymentId }));
    } else if (amount) {
      const date = new Date().toISOString();
      void update(paymentId, 'payment', updateCartPayment({ paymentId, amount, date }));
    }
  };

  const confirmAmount = () => {
    setEditing(undefined);
    const amount = readAmount(editing?.text ?? '');
    if (!edited || amount === undefined) return;
    const { id: paymentId } = edited;
    if (!isReceived(edited)) enter(paymentId, amount);
    else if (toCents(amount) !== toCents(edited.amount)) {
      const date = momentOfPayment(edited);
      void update(paymentId, 'amount', updateCartPayment({ paymentId, amount, date }));
    }
  };

  const dateOf = ({ date }: CustomCartPayment) => (date && toLocalDate(date)) || new Date();

  const confirmDate = (day?: Date) => {
    setEditing(undefined);
    if (!edited || !day || areDatesEqual(day, dateOf(edited))) return;
    const { id: paymentId, amount } = edited;
    const date = momentOfDay(day);
    void update(paymentId, 'date', updateCartPayment({ paymentId, amount, date }));
  };

  const edit = (payment: CustomCartPayment, kind: 'amount' | 'date') => {
    setPickedDate(dateOf(payment));
    setEditing({ id: payment.id, kind });
  };

  const detail = order.selected_payment_option?.payment_detail;
  return (
    <View style={styles.tab}>
      {!detail && (
        <Text category="b2" style={styles.none}>
          No se encontraron pagos
        </Text>
      )}
      {detail &&
        payments.map((payment, place) => (
          <PaymentItem
            key={payment.id}
            title={titleOfPayment(place, Boolean(detail.downpayment))}
            amount={amountOf(payment)}
            date={dateOfPayment(payments, place, order.order_created_at, today)}
            isReceived={isReceived(payment)}
            isFirst={place === 0}
            isEntered={!isReceived(payment) && amountOf(payment) !== payment.amount}
            updating={isBagLoading ? 'payment' : updating.get(payment.id)}
            onCheck={(isChecked) => check(payment, isChecked)}
            onEdit={(kind) => edit(payment, kind)}
          />
        ))}
      {detail && payments.length > 0 && (
        <AlertContainer
          type="info"
          message="Si alguno de los pagos es diferente, puedes ingresar la cantidad recibida. Al ingresar un importe distinto se modificarán los pagos restantes."
        />
      )}

      <EditAmountModal
        isVisible={edited !== undefined && editing?.kind === 'amount'}
        amountValue={editing?.text ?? String(edited ? amountOf(edited) : '')}
        onChangeAmount={(text) => editing && setEditing({ ...editing, text })}
        handleConfirmAmount={confirmAmount}
      />
      <DatePickerModal
        isVisible={edited !== undefined && editing?.kind === 'date'}
        title="Editar fecha"
        minimumDate={FIRST_DAY}
        maximumDate={today}
        value={pickedDate}
        // An iPhone tells of every turn of its wheels, and asks to be taken at its word when it closes.
        onChange={(_, day) => (isIos ? setPickedDate(day) : confirmDate(day))}
        handleClose={() => confirmDate(isIos ? pickedDate : undefined)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  tab: { gap: 16 },
  none: { paddingVertical: 32, textAlign: 'center', color: Colors.GRAY_800 },
});
