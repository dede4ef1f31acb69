/*
 * Turns the checkout's state into the goods that go to the backend. The order document is built
 * first, then its lines are named by the chosen package when she joins or renews, and the result
 * is logged before the cart total, payment token, choices and report are added. A renewal carries
 * two versions: one that stays on record and a request whose line also has the package's id. The
 * figures are logged along the way, but nothing here stops an order whose figures don't agree:
 * checkOrder does that.
 */
import { DELIVERY_METHOD } from '@/domain/deliveryMethods';
import { getPackageLines, getRenewalLine } from '@/domain/onboarding';
import { OrderType } from '@/domain/orderCodes';
import type { OrderDocument, SubscriptionDetails } from '@/domain/orderDocument';
import { sumAdjustedPrices } from '@/domain/orderValidation';
import { selectCart } from '@/state/cart/cartSelectors';
import {
  selectorCatalogSelected,
  selectorRenewCatalogSelected,
} from '@/state/catalogOnboarding/catalogOnboardingSelectors';
import { selectOrderPaymentToken } from '@/state/checkoutPayment/checkoutPaymentSelectors';
import type { PurchaseReport } from '@/state/order/orderCourse';
import { validateOrderInformationSelector } from '@/state/order/orderSelectors';
import type { AppThunk, RootState } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { logInfo } from '@/utils/logger';
import { ORDER } from '@/utils/logSteps';
import type { Goods } from './buy';
import { getKnownEnd } from './renewedElsewhere';

/** What the checkout has put together, with all that goes along to the backend. */
export const getGoods =
  (type: OrderType, subscription?: SubscriptionDetails): AppThunk<Promise<Goods>> =>
  async (dispatch, getState) => {
    // Built before the first await, so what changes in the state while the log is written no
    // longer reaches the document. The token, choices and report below are read after it.
    const goods = nameByPackage(getState(), toDocument(getState(), type, subscription));
    const orderInformation = goods.request ?? goods.document;
    const cartTotal = selectCart(getState()).totals?.cartTotalHeader ?? '';
    await CrashReporter.errorLog({ orderInformation }, 'createOrder');
    dispatch(logValidation());
    logInfo({
      messsage: 'Order information to create order in Magento',
      orderInformation,
      cartTotalHeader: cartTotal,
      step: ORDER.CREATE_ORDER,
    });
    const { cart, checkoutPayment, checkoutStores, user } = getState();
    const { checkoutType, deliverySelected, scheduleSelected } = checkoutStores;
    return {
      ...goods,
      cartTotal,
      paymentToken: selectOrderPaymentToken(getState()),
      choices: {
        ...{ checkoutType, deliverySelected, scheduleSelected },
        usePayOnStore: checkoutPayment.usePayOnStore,
      },
      report: {
        cartInfo: describeBag(cart),
        adviceSession: user.sizebaySessionId ?? '',
      },
      renews: getState().order.kind === 'renewal' ? getKnownEnd() : undefined,
    };
  };

/** Of what she added before a restart only the lines are known. */
const describeBag = ({ cart, analytics }: RootState['cart']): PurchaseReport['cartInfo'] => {
  // The analytics lines are preferred, as they hold more than the cart does. Rebuilt ones have
  // discount 0, a quantity of 1 where the cart names none, and places counted from 1: the second
  // line gets index 2.
  const { cartInfo } = analytics;
  if (cartInfo.items.length > 0) return cartInfo;
  const items = cart.items.map(({ productId, price, qty = 1 }, place) => ({
    ...{ item_id: productId, price, discount: 0, quantity: qty },
    index: place + 1,
  }));
  return { ...cartInfo, items };
};

/**
 * A layaway overrides the type that the caller asked for: with the modality 'reserve' and any
 * other type, the document still says APARTADO. The subscription's details are passed on as they
 * are, undefined when there is none.
 */
const toDocument = (
  { order, checkoutPayment }: RootState,
  type: OrderType,
  subscription?: SubscriptionDetails,
): OrderDocument => ({
  delivery: order.delivery,
  payment_details: order.payment_details,
  customer: order.customer,
  order: {
    ...order.order,
    deliver_to_final_customer: order.deliverToFinalCustomer,
    subscription_details: subscription,
    order_type: checkoutPayment.paymentModality === 'reserve' ? OrderType.APARTADO : type,
  },
});

/**
 * What makes her a member, or keeps her one, is described by its package. The shop renews by the package's id:
 * on record the article's stays, by which her orders are compared.
 */
const nameByPackage = (
  state: RootState,
  document: OrderDocument,
): Pick<Goods, 'document' | 'request'> => {
  const { kind } = state.order;
  const joining = selectorCatalogSelected(state);
  const renewal = selectorRenewCatalogSelected(state);
  // Joining needs one version, so request stays undefined and getGoods logs the document itself. A
  // kind without its chosen package falls through and leaves the document unchanged.
  if (kind === 'membership' && joining) {
    return { document: describeGoods(document, getPackageLines(joining)) };
  }
  if (kind !== 'renewal' || !renewal) return { document };
  const { id: product_id, product_sku: sku } = renewal;
  const renewed = describeGoods(document, [getRenewalLine(renewal)]);
  // The request is made from the renewed document, not from the first one, so it keeps what the
  // renewal line has put there and differs just by the package's product_id.
  return { document: renewed, request: describeGoods(renewed, [{ sku, product_id }]) };
};

/**
 * Lines are matched by sku, and an item without a match stays as it was. The fields of the line
 * win over those of the item, except the price: it is set last, from the item, as a number, so
 * that '99' becomes 99.
 */
const describeGoods = <Line extends { sku: string }>(document: OrderDocument, lines: Line[]) => {
  const items = document.order?.items?.map((item) => {
    const line = lines.find(({ sku }) => sku === item.sku);
    return line ? { ...item, ...line, price: Number(item.price) } : item;
  });
  return { ...document, order: { ...document.order, items } };
};

/** The figures that were compared, for whoever looks into an order later. */
const logValidation = (): AppThunk => (_dispatch, getState) => {
  // Figures that don't agree are logged as a warning by checkOrder, so they are left out here.
  if (!validateOrderInformationSelector(getState()).valid) return;
  const { order, cart, checkoutStores } = getState();
  const { delivery, deliverySelected: deliverSelected } = checkoutStores;
  logInfo({
    message: 'Order validation success',
    step: ORDER.VALIDATION,
    validationInternalInfo: {
      isPickup: order.delivery?.delivery_method === DELIVERY_METHOD.PICKUP,
      totalFromCart: cart.cart.totals?.customTotals?.grand_total,
      totalFromAdjustedPrices: sumAdjustedPrices(order.order?.items),
      shipingAmmountFromOrder: order.delivery?.shipping_fee,
      shipingAmmountFromCart: cart.cart.totals?.shippingAmount,
    },
    orderInfo: order.order,
    checkoutShippingInfo: { delivery, deliverSelected },
  });
};
