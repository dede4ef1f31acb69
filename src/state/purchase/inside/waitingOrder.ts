import { PAYMENT_METHOD } from '@/domain/orderCodes';
import { findListOf, type OrderDocument } from '@/domain/orderDocument';
import { sumAdjustedPrices } from '@/domain/orderValidation';
import { findSurplus } from '@/domain/pieces';
import { subtract } from '@/domain/prices';
import { isMembership, type PurchaseKind } from '@/domain/purchaseKinds';
import { openOrder } from '@/routes/places';
import {
  isKnownOrder,
  isStanding,
  type KnownOrder,
  type SentOrder,
} from '@/state/order/orderCourse';
import { goodsOf, nameGoods, type SentOrders } from '@/state/order/sentOrder';
import { findStanding } from '@/state/payment/orderStanding';
import { formatPrice } from '@/utils/formatting';
import { askToChoose } from '@/utils/questions';

// No service cancels an order that she left unpaid, and it may hold her balance, her credit or the last
// piece. So she hears of it before she makes another one.

/** The newest of those that are picked which still waits for its payment. */
export const findWaitingOrder = async (
  orders: SentOrders,
  pick: (sent: SentOrder) => boolean,
): Promise<KnownOrder | undefined> => {
  for (const sent of (await orders.read()).filter(isKnownOrder)) {
    if (isStanding(sent) || sent.replacedBy !== undefined || !pick(sent)) continue;
    if ((await findStanding(sent, orders)).how === 'unpaid') return sent;
  }
  return undefined;
};

const FUNDS: Record<string, string | undefined> = {
  [PAYMENT_METHOD.BALANCE]: 'tu saldo',
  [PAYMENT_METHOD.CREDIT]: 'tu crédito',
};
const findFunds = ({ document }: SentOrder) =>
  (document.payment_details ?? []).filter(({ payment_method }) => FUNDS[payment_method]);

/**
 * She had better pay it than make the next one: it holds her balance or credit, or costs less. What she buys alone
 * takes nothing from an order for her bag, which she can go on paying.
 */
export const isBetterPaid = (sent: SentOrder, kind: PurchaseKind, next: OrderDocument): boolean =>
  (findFunds(sent).length > 0 && (kind === 'bag' || sent.kind !== 'bag')) ||
  (sent.stage !== 'refused' && costsLess(sent, next));

/**
 * She would pay more for the same goods now: a promotion may have ended since. What their delivery costs
 * depends on how she pays. Packages are different things, though they hold the same catalogs.
 */
const costsLess = (sent: SentOrder, next: OrderDocument): boolean => {
  const goods = goodsOf(sent);
  const nextGoods = goodsOf({ document: next });
  return (
    !isMembership(sent) &&
    findSurplus(goods, nextGoods).length + findSurplus(nextGoods, goods).length === 0 &&
    subtract(sumAdjustedPrices(goods), sumAdjustedPrices(nextGoods)) < 0 &&
    sent.document.delivery?.delivery_method === next.delivery?.delivery_method
  );
};

/** Before a new order, or after the shop has refused one. Answers whether she makes it all the same. */
export const askAboutWaiting = async (sent: KnownOrder, isRefused = false): Promise<boolean> => {
  const goods = nameGoods(sent);
  const funds = findFunds(sent);
  const held = funds.map((part) => `${formatPrice(part.amount)} de ${FUNDS[part.payment_method]}`);
  const total = sent.document.order?.total_amount ?? 0;
  const due = `le faltan ${formatPrice(subtract(total, ...funds.map(({ amount }) => amount)))} por pagar`;
  let message = `Ese pedido (${goods}) cuesta menos que el nuevo: ${due}.`;
  if (held.length > 0) {
    message = `Ese pedido (${goods}) usa ${held.join(' y ')}, y ${due}. Si haces otro, puede que no recuperes lo que usa hasta que venza.`;
  }
  if (isRefused) {
    message = `No pudimos crear otro pedido: puede que el anterior (${goods}) tenga apartados tus productos, y ${due}. Si prefieres no pagarlo, elige otra tienda u otro tipo de envío.`;
  }
  const [back, anew, see] = ['Volver', 'Hacer otro pedido', 'Ver ese pedido'];
  const answer = await askToChoose(
    { title: 'Tu pedido anterior espera tu pago', message },
    isRefused ? [back, see] : [back, anew, see],
  );
  if (answer === see) {
    // In its details she can pay it.
    const order = { magento_order_id: sent.orderId, eligible_for_survey: false };
    openOrder(order, findListOf(sent.document));
  }
  return answer === anew;
};
