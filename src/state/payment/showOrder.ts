import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { type KnownOrder, toPaymentStatus } from '@/state/order/orderCourse';
import type { OrderCreated, OrderId } from '@/state/order/orderInitialState';
import { creatingOrderSuccess, setMagentoId, setPaymentStatus } from '@/state/order/orderSlice';
import { sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserCustomerId, selectUserIsSocia } from '@/state/user/userSelectors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { logInfo } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import { takeUpOrder } from './inside/takeUpOrder';

/**
 * She sees an order as it was sent, whatever was chosen since: the screen that she bought on goes over
 * to its confirmation.
 */
export const showOrder =
  (sent: KnownOrder): AppThunk =>
  (dispatch) => {
    dispatch(takeUpOrder(sent));
    dispatch(setMagentoId(sent.orderId));
    dispatch(setPaymentStatus(toPaymentStatus(sent)));
    // It is in the reports since she saw it first.
    dispatch(sent.seen ? completeOrder() : setOrderSuccess());
    void sentOrdersOf(sent.customerId).update(sent, { seen: 'accepted' });
  };

/** Whether its confirmation is open, which tells her whatever there is to tell. */
export const isOrderShown = ({ order }: RootState, orderId: OrderId | undefined): boolean =>
  order.creationStatus === 'success' && order.orderCreated.magentoOrderId === orderId;

/** The order is paid, or will be in a store: the confirmation follows. */
export const setOrderSuccess = (): AppThunk => (dispatch, getState) => {
  const customerId = selectUserCustomerId(getState());
  const { order, orderCreated } = getState().order;
  dispatch(completeOrder());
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

const completeOrder = (): AppThunk => (dispatch, getState) => {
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
