import { tellRecipient } from '@/domain/deliveryAddresses';
import { OrderType, PAYMENT_METHOD } from '@/domain/orderCodes';
import type { OrderDocument } from '@/domain/orderDocument';
import { sumAdjustedPrices } from '@/domain/orderValidation';
import { toApartado } from '@/domain/payment';
import { findSurplus } from '@/domain/pieces';
import { subtract } from '@/domain/prices';
import {
  isKnownOrder,
  isStanding,
  type KnownOrder,
  type SentOrder,
} from '@/state/order/orderCourse';
import { findGatewayPayment, goodsOf, nameGoods, type SentOrders } from '@/state/order/sentOrder';
import { findStanding } from '@/state/payment/orderStanding';
import { formatPrice, getFormattedAddress } from '@/utils/formatting';
import { askToChoose, askToGoOn } from '@/utils/questions';

// No service cancels an order that she left unpaid, and it may hold her balance, her credit or the last
// piece. So she hears of it, and can pay it.

const title = 'Tu pedido anterior espera tu pago';
const PAY = 'Pagar ese pedido';

/** The newest of those that are picked which still waits for its payment. */
export const findWaitingOrder = async (
  orders: SentOrders,
  pick: (sent: SentOrder) => boolean,
): Promise<KnownOrder | undefined> => {
  for (const sent of (await orders.read()).filter(isKnownOrder)) {
    if (!isStanding(sent) && pick(sent) && (await findStanding(sent, orders)).how === 'unpaid') {
      return sent;
    }
  }
  return undefined;
};

/** Of one whose place another has taken she hears once. */
export const holdsFunds = (sent: SentOrder): boolean =>
  nameFunds(sent).length > 0 && (sent.replacedBy === undefined || !sent.isHoldKnown);

/** How much more that order asks for the same goods: a promotion may have begun or ended since, or she has joined. */
const findSurcharge = (sent: SentOrder, next: OrderDocument): number => {
  const items = goodsOf(sent);
  const nextItems = goodsOf({ document: next });
  const areSame = findSurplus(items, nextItems).length + findSurplus(nextItems, items).length === 0;
  return areSame ? subtract(sumAdjustedPrices(items), sumAdjustedPrices(nextItems)) : 0;
};

/** She would pay more for the same goods now. What their delivery costs depends on how she pays. */
export const costsLess = (sent: SentOrder, next: OrderDocument): boolean =>
  findSurcharge(sent, next) < 0 &&
  sent.document.delivery?.delivery_method === next.delivery?.delivery_method;

const funds: Record<string, string | undefined> = {
  [PAYMENT_METHOD.BALANCE]: 'tu saldo',
  [PAYMENT_METHOD.CREDIT]: 'tu crédito',
};
const nameFunds = ({ document }: SentOrder): string[] =>
  (document.payment_details ?? []).flatMap(({ payment_method, amount }) => {
    const name = funds[payment_method];
    return name ? [`${formatPrice(amount)} de ${name}`] : [];
  });

/** A layaway's deposit isn't all that she has to pay for it. */
const nameRest = (sent: SentOrder): string => {
  const due = `${formatPrice(findGatewayPayment(sent)?.amount)} por pagar`;
  const { order_type, total_amount = 0 } = sent.document.order ?? {};
  if (order_type !== OrderType.APARTADO) return due;
  return `${due} ahora y ${formatPrice(toApartado(total_amount).amountStore)} al recogerlo`;
};

/**
 * She may have given up its payment to take a piece out, or to choose another delivery, of which that order
 * knows nothing.
 */
const withChanges = (sent: SentOrder, next: OrderDocument, offer: string): string =>
  sent.kind === 'bag'
    ? `${offer}\n\n${tellOtherGoods(sent, next)}${tellSurcharge(sent, next)}${tellDelivery(sent, next)}`
    : offer;

const tellSurcharge = (sent: SentOrder, next: OrderDocument): string => {
  const surcharge = findSurcharge(sent, next);
  return surcharge > 0
    ? `Los mismos productos cuestan ${formatPrice(surcharge)} más en ese pedido. `
    : '';
};

const tellOtherGoods = (sent: SentOrder, next: OrderDocument): string => {
  const surplus = findSurplus(goodsOf(sent), next.order?.items);
  const others = goodsOf(sent)
    .filter((item) => surplus.some(({ sku }) => sku === item.sku))
    // Another colour has the same name.
    .map((item) => ({ ...item, name: `${item.name} (ID ${item.product_id})` }));
  if (others.length === 0) return '';
  return `No es lo mismo que compras ahora: incluye ${nameGoods(sent, others)}. `;
};

const tellDelivery = ({ document, choices }: SentOrder, next: OrderDocument): string => {
  const { store_name, shipping_address: address } = document.delivery ?? {};
  if (store_name) return `Ese pedido lo recoges en la tienda ${store_name}.`;
  // The device forgets addresses when she signs out.
  if (!address) return 'Ese pedido conserva la entrega que elegiste antes.';
  // The document doesn't tell a point with a return guide from a client's address.
  if (choices?.deliverySelected?.isPickupPoint) {
    return `Ese pedido lo recoges en el punto de entrega ${address.reference || address.street}.`;
  }
  const door = tellDoor(document);
  // She may have corrected what isn't told here: the postal code, or whom the courier calls.
  const isCorrected =
    tellDoor(next) === door &&
    JSON.stringify(next.delivery?.shipping_address) !== JSON.stringify(address);
  const asBefore = isCorrected ? ', con los datos que tenía antes esa dirección' : '';
  return `Ese pedido se envía a ${door}${asBefore}.`;
};

const tellDoor = ({ delivery, order }: OrderDocument): string | undefined => {
  const address = delivery?.shipping_address;
  if (!address) return undefined;
  const street = getFormattedAddress({
    street: address.street,
    externalNumber: address.external_number,
    internalNumber: address.internal_number,
  }).trim();
  return order?.deliver_to_final_customer ? `${tellRecipient(address)}, en ${street}` : street;
};

/**
 * Before a new order, which she can't make yet if its price is news to her. What she has bought with another
 * one isn't offered to her again.
 */
export const askAboutEarlier = async (
  sent: KnownOrder,
  next: OrderDocument,
  isNews = false,
): Promise<'pay' | 'order' | 'leave'> => {
  const anew = 'Hacer otro pedido';
  const goods = `Ese pedido (${nameGoods(sent)})`;
  const held = nameFunds(sent).join(' y ');
  const holds = `${goods} usa ${held}`;
  const rest = `le faltan ${nameRest(sent)}.`;
  const answer = await (sent.replacedBy === undefined
    ? askToChoose(
        {
          title,
          message: withChanges(
            sent,
            next,
            held
              ? `${holds}, y ${rest} Si haces otro, puede que no recuperes lo que usa hasta que venza.`
              : `${goods} cuesta menos que el nuevo: ${rest}`,
          ),
        },
        isNews ? ['Volver', PAY] : ['Volver', anew, PAY],
      )
    : askToChoose(
        {
          title: 'Un pedido anterior quedó sin pagar',
          message: `${holds}. Puede que no lo recuperes hasta que venza.`,
        },
        ['Volver', anew],
      ));
  if (answer === PAY) return 'pay';
  return answer === anew ? 'order' : 'leave';
};

/**
 * The shop has refused a new order. Answers whether she pays this one. Stores count what it holds as hers,
 * so nothing else would tell her that another one may still sell her the new purchase.
 */
export const askAboutGoods = (sent: KnownOrder, next: OrderDocument): Promise<boolean> => {
  const refused = `No pudimos crear otro pedido: puede que el anterior (${nameGoods(sent)}) tenga apartados tus productos. Le faltan ${nameRest(sent)}.`;
  const elsewhere = 'Si prefieres no pagarlo, elige otra tienda u otro tipo de envío.';
  return askToGoOn({
    title,
    message: sent.kind === 'bag' ? withChanges(sent, next, `${refused} ${elsewhere}`) : refused,
    no: 'Revisar mi compra',
    yes: PAY,
  });
};
