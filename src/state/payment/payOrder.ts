import type { OrderDetails, OrderHistoryEntry } from '@/domain/orderHistory';
import { getOrderStep } from '@/domain/orderProgress';
import { fetchOrderDetails } from '@/state/myOrdersData/myOrdersDataOperations';
import { selectOpenOrder } from '@/state/myOrdersData/myOrdersDataSelectors';
import { myOrderScheduleUpdateStatus } from '@/state/myOrdersData/myOrdersDataSlice';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { logWarning } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { showToastError } from '@/utils/toast';
import { followPaidOrder } from './followOrder';
import { isUnsure, PAYMENT_FAILURES, type PaymentOutcome, takePayment } from './takePayment';

const FAILURES = {
  ...PAYMENT_FAILURES,
  unknown: 'No pudimos confirmar si tu pago se realizó. Revisa tu pedido en un momento.',
};
/** The shop hears of most payments within seconds. */
const PAUSES_MS = [0, 1000, 3000, 6000, 12_000];

interface UnpaidOrder {
  orderId: OrderHistoryEntry['magento_order_id'];
  preferenceId: NonNullable<OrderDetails['mercado_pago_preference_id']>;
  isWanted: () => boolean;
}

/** Opens the web checkout once more for an order of hers, and shows what became of it there. */
export const payOrder =
  (unpaid: UnpaidOrder): AppThunk<Promise<PaymentOutcome>> =>
  async (dispatch, getState) => {
    const payment = await dispatch(takePayment(unpaid));
    const { how } = payment;
    if (how === 'late') return payment;
    if (FAILURES[how]) showToastError(FAILURES[how]);
    if (payment.how === 'notOpened') {
      const { error } = payment;
      logWarning({
        messsage: `Error getting init point: ${error}`,
        step: ORDER.CHANGE_PAYMENT,
        customerId: selectUserCustomerId(getState()),
      });
      CrashReporter.recordError('getInitPointThunk', error);
    }
    if (how === 'paid' || how === 'pending') void dispatch(followPaidOrder(unpaid.orderId));
    if (how === 'paid' && selectOpenOrder(getState(), unpaid.orderId)) {
      dispatch(myOrderScheduleUpdateStatus('CONFIRMED'));
    }
    if (how === 'refused' || how === 'pending' || isUnsure(payment)) {
      void dispatch(followPayment(unpaid.orderId));
    }
    return payment;
  };

/** While she looks at the order, it tells what the provider tells the shop. */
const followPayment =
  (orderId: UnpaidOrder['orderId']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    for (const pause of PAUSES_MS) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (!selectOpenOrder(getState(), orderId)) return;
      const { how } = await dispatch(fetchOrderDetails(orderId));
      const order = selectOpenOrder(getState(), orderId);
      if (how === 'failed' || !order || getOrderStep(order)?.index !== 0) return;
    }
  };
