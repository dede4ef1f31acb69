import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import { CHECKOUT_TYPE } from '@/domain/deliveryMethods';
import { OrderType } from '@/domain/orderCodes';
import { setSubscriptionType } from '@/state/catalogs/catalogsSlice';
import { setPayOnStore } from '@/state/checkoutPayment/checkoutPaymentSlice';
import { deliverySubmitted } from '@/state/checkoutStores/checkoutStoresSlice';
import { type KnownOrder, type SentOrder, toPaymentStatus } from '@/state/order/orderCourse';
import type { OrderId } from '@/state/order/orderInitialState';
import {
  creatingOrderSuccess,
  setCartInfo,
  setCustomer,
  setDeliveryInfo,
  setKind,
  setMagentoId,
  setPaymentDetails,
  setPaymentStatus,
} from '@/state/order/orderSlice';
import { sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { logAnalyticsEvent } from '@/utils/analytics';
import { logInfo } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';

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
    dispatch(setOrderSuccess(sent));
    void sentOrdersOf(sent.customerId).update(sent, { seen: 'accepted' });
  };

const takeUpOrder =
  ({ kind, document, choices }: SentOrder): AppThunk =>
  (dispatch) => {
    dispatch(setKind(kind));
    dispatch(setCustomer(document.customer));
    dispatch(setCartInfo(document.order ?? {}));
    dispatch(setDeliveryInfo(document.delivery));
    dispatch(setPaymentDetails(document.payment_details));
    if (choices) {
      const { usePayOnStore, checkoutType, deliverySelected, scheduleSelected } = choices;
      dispatch(
        deliverySubmitted({
          ...{ checkoutType, deliverySelected, scheduleSelected },
          delivery: document.delivery ?? null,
          deliverToFinalCustomer: document.order?.deliver_to_final_customer ?? false,
        }),
      );
      dispatch(setPayOnStore(usePayOnStore));
    }
    const { subscription_details, order_type } = document.order ?? {};
    if (!subscription_details || order_type !== OrderType.SUBSCRIPTION) return;
    const { SUBSCRIPTION_FULL, SUBSCRIPTION_INDIVIDUAL_PLUS } = SUBSCRIPTION_TYPES;
    const isFull = subscription_details.type === 'full';
    dispatch(setSubscriptionType(isFull ? SUBSCRIPTION_FULL : SUBSCRIPTION_INDIVIDUAL_PLUS));
  };

/** Whether its confirmation is open, which tells her whatever there is to tell. */
export const isOrderShown = ({ order }: RootState, orderId: OrderId | undefined): boolean =>
  order.creationStatus === 'success' && order.orderCreated.magentoOrderId === orderId;

/** The order is paid, or will be in a store: the confirmation follows. */
const setOrderSuccess =
  ({ customerId, orderId, document, seen }: KnownOrder): AppThunk =>
  (dispatch, getState) => {
    const { checkoutType, scheduleSelected, deliverySelected } = getState().checkoutStores;
    const isPickup = checkoutType === CHECKOUT_TYPE.PICKUP;
    dispatch(
      creatingOrderSuccess({
        deliveryMethod: document.delivery?.delivery_method,
        confirmationInfo: isPickup ? scheduleSelected : deliverySelected,
      }),
    );
    // It is in the reports since she saw it first.
    if (seen) return;
    void logAnalyticsEvent('purchase', {
      noSocioEcomm: customerId,
      tipoSocio: selectUserIsSocia(getState()) ? 'ecommerce' : 'customer',
      ecommerce: {
        purchase: {
          actionField: { id: orderId, revenue: document.order?.total_amount ?? 0 },
          products: [],
        },
      },
    });
    logInfo({ messsage: 'Successful order creation', step: ORDER.CREATE_ORDER, customerId });
  };
