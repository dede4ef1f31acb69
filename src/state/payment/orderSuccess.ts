import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { isMembership } from '@/domain/purchaseKinds';
import type { OrderCreated } from '@/state/order/orderInitialState';
import { creatingOrderSuccess, setMagentoId, setPaymentStatus } from '@/state/order/orderSlice';
import { type KnownOrder, sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId, selectUserIsSocia } from '@/state/user/userSelectors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { logInfo } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { awaitMembership } from './inside/awaitMembership';
import { takeUpOrder } from './inside/takeUpOrder';
import type { PaymentOutcome } from './takePayment';

/** The order is paid, or will be in a store: the confirmation follows. */
export const setOrderSuccess = (): AppThunk => (dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  const { order, orderCreated } = getState().order;
  dispatch(showOrderSuccess());
  void logAnalyticsEvent('purchase', {
    noSocioEcomm: customerId,
    tipoSocio: selectUserIsSocia(getState()) ? 'ecommerce' : 'customer',
    ecommerce: {
      purchase: {
        actionField: { id: orderCreated.magentoOrderId, revenue: order?.total_amount ?? 0 },
        products: [],
      },
    },
  });
  logInfo({ messsage: 'Successful order creation', step: ORDER.CREATE_ORDER, customerId });
};

/** The same for an order that was reported before. */
const showOrderSuccess = (): AppThunk => (dispatch, getState) => {
  const { order, checkoutStores } = getState();
  dispatch(
    creatingOrderSuccess({
      magentoOrderId: order.orderCreated.magentoOrderId,
      deliveryMethod: order.delivery?.delivery_method,
      confirmationInfo: getConfirmationInfo(checkoutStores),
    }),
  );
};

const getConfirmationInfo = ({
  checkoutType,
  scheduleSelected,
  deliverySelected,
}: RootState['checkoutStores']): OrderCreated['confirmationInfo'] =>
  checkoutType === CHECKOUT_TYPE.PICKUP ? scheduleSelected : deliverySelected;

/** Shows an order as it was sent, whatever was chosen since. The purchase is reported once. */
export const showSentOrder =
  (sent: KnownOrder, payment?: PaymentOutcome): AppThunk =>
  (dispatch) => {
    dispatch(takeUpOrder(sent));
    dispatch(setMagentoId(sent.orderId));
    dispatch(setPaymentStatus(payment && 'status' in payment ? payment.status : undefined));
    if (isMembership(sent)) void dispatch(awaitMembership(sent));
    if (sent.isShown) dispatch(showOrderSuccess());
    else {
      dispatch(setOrderSuccess());
      void sentOrdersOf(sent.customerId).remember({ ...sent, isShown: true });
    }
  };
