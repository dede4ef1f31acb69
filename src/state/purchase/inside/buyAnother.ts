import { getSubscriptionSku, SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import type { OrderHistoryEntry } from '@/domain/orderHistory';
import { isPaid } from '@/domain/orderProgress';
import { isTillPayment } from '@/domain/payment';
import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import { openInShop, openOrder } from '@/routes/places';
import { getMyHistoricOrders, getOrderDetails } from '@/services/orderHistoryService';
import { selectCart } from '@/state/cart/cartSelectors';
import { selectMembershipOffers } from '@/state/catalogOnboarding/catalogOnboardingSelectors';
import {
  selectSelectedSubscriptionType,
  selectSubscriptionPeriods,
} from '@/state/catalogs/catalogsSelectors';
import { knowPayments } from '@/state/myOrdersData/myOrdersDataOperations';
import { isStanding } from '@/state/order/orderCourse';
import { goodsOf, sentOrdersOf } from '@/state/order/sentOrder';
import { hasVoucher } from '@/state/payment/orderStanding';
import { readPaymentDoubt } from '@/state/payment/payOrder';
import type { AppThunk, RootState } from '@/state/store';
import { getUserAffiliationMembershipInfoThunk } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { formatDateWithOptions } from '@/utils/dates';
import { watchSession } from '@/utils/lateAnswers';
import { askToGoOn } from '@/utils/questions';
import { getServerTime } from '@/utils/serverClock';
import { agreeToRenewAnew, findNewEnd, hasRenewed, watchMembershipEnd } from './renewedElsewhere';

/** Bought alone, and offered to her again until it is paid. */
type LoneKind = Exclude<PurchaseKind, 'bag'>;

const TITLES: Record<LoneKind, string> = {
  membership: 'Tu afiliación espera tu pago',
  renewal: 'Tu renovación espera tu pago',
  subscription: 'Tu suscripción espera tu pago',
};
const TO_PAY = 'Ya tienes un pedido por pagar. Si compras otro, no pagues los dos.';
/** Unlike a voucher, it may be charged without her. */
const REVIEWED = {
  title: 'Tu pago está en revisión',
  message: 'Si compras otra vez y se aprueban los dos pagos, pagarás dos veces.',
};
const JUST_PAID = 'Puede tardar hasta 15 minutos en verse. Si compras otra, pagarías las dos.';

/** Of which she knows, and buys another all the same. */
const agreed = new Set<OrderHistoryEntry['magento_order_id']>();

/**
 * Before she buys a membership or subscription that she may have already: one may wait at a till, or she
 * has renewed on another phone. Answers whether she wants another; else she is taken to where she can see
 * hers. Nothing is asked once she has left, and the answer is no while nobody knows what became of hers.
 */
export const agreeToAnother =
  (kind: LoneKind, isWanted: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    const isHere = () => isSameSession() && isWanted();
    try {
      const isAgreed =
        (await dispatch(
          agreeToSecondOrder(() => findWaiting(kind), isHere, TITLES[kind], TO_PAY),
        )) &&
        (kind !== 'subscription' ||
          (await dispatch(
            agreeToSecondOrder(findJustPaid, isHere, 'Acabas de pagar tu suscripción', JUST_PAID),
          ))) &&
        (kind !== 'renewal' ||
          ((await dispatch(agreeToLaterEnd(isHere))) && (await agreeToSecondRenewal(isHere))));
      return isAgreed && isHere();
    } catch {
      return false;
    }
  };

const agreeToSecondOrder =
  (
    find: () => AppThunk<Promise<OrderHistoryEntry | undefined>>,
    isHere: () => boolean,
    title: string,
    message: string,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    for (;;) {
      const first = await dispatch(find());
      if (!first || !isHere()) return true;
      const doubt = await dispatch(readPaymentDoubt(first.magento_order_id));
      const question = doubt === 'inReview' ? REVIEWED : { title, message };
      const goesOn = await askToGoOn({ ...question, no: 'Ver mi pedido', yes: 'Continuar' });
      if (!goesOn) {
        // In its details she can pay it, in another way, too.
        if (isHere()) openOrder(first, 'delivery');
        return false;
      }
      agreed.add(first.magento_order_id);
    }
  };

/** Tells the products of an order for the same. Any plan is as good as another; a catalog isn't. */
const selectIsSame = (state: RootState, kind: LoneKind): ((ids: string[]) => boolean) => {
  const isIn = (skus: string[]) => (id: string) => skus.some((sku) => sku.startsWith(id));
  if (kind !== 'subscription') {
    const offers = selectMembershipOffers(state, kind);
    return (ids) => offers.some((skus) => skus.length === ids.length && ids.every(isIn(skus)));
  }
  const isFull = selectSelectedSubscriptionType(state) === SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL;
  const plans = isFull ? selectSubscriptionPeriods(state).map(getSubscriptionSku) : [];
  const chosen = selectCart(state).items.map(({ sku }) => sku);
  return (ids) => ids.some(isIn([...chosen, ...plans]));
};

const MONTH_SECONDS = 31 * 24 * 60 * 60;

/**
 * An order that no till has taken the money for yet, on whatever phone she made it. What can't be read
 * holds her up only if this phone knows that she has sent it.
 */
const findWaiting =
  (kind: LoneKind): AppThunk<Promise<OrderHistoryEntry | undefined>> =>
  async (_dispatch, getState) => {
    const customerId = selectUserCustomerId(getState());
    const isSame = selectIsSame(getState(), kind);
    const since = Math.floor(getServerTime() / 1000) - MONTH_SECONDS;
    const sent = (await sentOrdersOf(customerId).read()).filter(
      (one) =>
        one.kind === kind &&
        isStanding(one) &&
        one.stage !== 'paid' &&
        !agreed.has(one.orderId ?? '') &&
        (isMembership(one) || isSame(goodsOf(one).map(({ sku }) => sku))),
    );
    const isSent = ({ magento_order_id: id }: OrderHistoryEntry) =>
      sent.some(({ orderId }) => orderId === id);
    const isWaiting = async (entry: OrderHistoryEntry) => {
      const { magento_order_id: id, status, has_details } = entry;
      if (status.toUpperCase() !== 'CREATED' || !has_details || agreed.has(id)) return false;
      if (isSent(entry)) return true;
      const details = await getOrderDetails(customerId, id);
      const { products, payment } = details;
      if (!isSame(products.map(({ id_art }) => id_art))) return false;
      return payment.some(isTillPayment) || (await hasVoucher(details));
    };
    try {
      for (let page = 1, seen = 0; ; page++) {
        const { orders, total_count } = await getMyHistoricOrders(
          customerId,
          page,
          'delivery',
          since,
        );
        for (const entry of orders) {
          if (await isWaiting(entry).catch(() => false)) return entry;
        }
        seen += orders.length;
        if (orders.length === 0 || seen >= total_count) return undefined;
      }
    } catch (error) {
      if (sent.length > 0) throw error;
      return undefined;
    }
  };

const QUARTER_SECONDS = 15 * 60;

/** Until the shop has confirmed a subscription, her catalogs look as if she had bought none. */
const findJustPaid =
  (): AppThunk<Promise<OrderHistoryEntry | undefined>> => async (_dispatch, getState) => {
    const customerId = selectUserCustomerId(getState());
    const isSame = selectIsSame(getState(), 'subscription');
    const since = Math.floor(getServerTime() / 1000) - QUARTER_SECONDS;
    try {
      const { orders } = await getMyHistoricOrders(customerId, 1, 'delivery', since);
      const show = await knowPayments(customerId);
      for (const entry of orders) {
        const { magento_order_id: id, has_details } = entry;
        if (!has_details || agreed.has(id)) continue;
        const details = show(await getOrderDetails(customerId, id), id);
        if (isPaid(details) && isSame(details.products.map(({ id_art }) => id_art))) return entry;
      }
    } catch {
      // Doubt doesn't keep her from it.
    }
  };

const agreeToLaterEnd =
  (isHere: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const found = await dispatch(findNewEnd());
    if (!found || !isHere()) return true;
    void dispatch(getUserAffiliationMembershipInfoThunk());
    const day = formatDateWithOptions(found.end);
    const goesOn = found.hasMoved
      ? await askToGoOn({
          title: 'Tu membresía ya se renovó',
          message: `Ahora vence el ${day}. ¿Quieres renovarla otra vez?`,
          no: 'Ir al inicio',
          yes: 'Renovar otra vez',
        })
      : await askToGoOn({
          title: `Tu membresía vence el ${day}`,
          message: 'Si ya la renovaste en otro dispositivo, no necesitas pagarla otra vez.',
          no: 'Ir al inicio',
          yes: 'Renovar',
        });
    if (goesOn) await dispatch(watchMembershipEnd(found.end));
    else if (isHere()) openInShop('Home', 'Home');
    return goesOn;
  };

const agreeToSecondRenewal = async (isHere: () => boolean): Promise<boolean> => {
  if (!(await hasRenewed()) || !isHere()) return true;
  const goesOn = await askToGoOn({
    title: 'Ya pagaste tu renovación',
    message: 'Puede tardar en verse. Si renuevas otra vez, pagarías las dos.',
    no: 'Ir al inicio',
    yes: 'Renovar otra vez',
  });
  if (goesOn) agreeToRenewAnew();
  else if (isHere()) openInShop('Home', 'Home');
  return goesOn;
};
