import { PAYMENT_METHOD } from '@/domain/orderCodes';
import {
  findGatewayPayment,
  isKnownOrder,
  type KnownOrder,
  type SentOrder,
  type SentOrders,
} from '@/state/order/sentOrder';
import { findStanding } from '@/state/payment/orderStanding';
import { formatPrice } from '@/utils/formatting';
import { askToChoose, askToGoOn } from '@/utils/questions';

// No service cancels an order that she left unpaid, and it may hold her balance, her credit or the last
// piece. So she hears of it, and can pay it.

const title = 'Tu pedido anterior espera tu pago';
const PAY = 'Pagar ese pedido';

/** The newest of those that are picked which she can still pay. */
export const findWaitingOrder = async (
  orders: SentOrders,
  pick: (sent: SentOrder) => boolean,
): Promise<KnownOrder | undefined> => {
  for (const sent of (await orders.read()).filter(isKnownOrder)) {
    if (isPayable(sent) && pick(sent) && (await findStanding(sent, orders)).how === 'unpaid') {
      return sent;
    }
  }
  return undefined;
};

/** For all that this device knows. */
export const isPayable = ({ isComplete, isRefused, replacedBy }: SentOrder): boolean =>
  !isComplete && !isRefused && replacedBy === undefined;

export const holdsFunds = (sent: SentOrder): boolean => nameFunds(sent).length > 0;

const funds: Record<string, string | undefined> = {
  [PAYMENT_METHOD.BALANCE]: 'tu saldo',
  [PAYMENT_METHOD.CREDIT]: 'tu crédito',
};
const nameFunds = ({ document }: SentOrder): string[] =>
  (document.payment_details ?? []).flatMap(({ payment_method, amount }) => {
    const name = funds[payment_method];
    return name ? [`${formatPrice(amount)} de ${name}`] : [];
  });

const nameRest = (sent: SentOrder) => formatPrice(findGatewayPayment(sent)?.amount);

/** Before a new order. */
export const askAboutFunds = async (sent: KnownOrder): Promise<'pay' | 'order' | 'leave'> => {
  const anew = 'Hacer otro pedido';
  const message = `Ese pedido usa ${nameFunds(sent).join(' y ')}, y le faltan ${nameRest(sent)} por pagar. Si haces otro, puede que no recuperes lo que usa hasta que venza.`;
  const answer = await askToChoose({ title, message }, ['Volver', anew, PAY]);
  if (answer === PAY) return 'pay';
  return answer === anew ? 'order' : 'leave';
};

/** The shop has refused a new order. Answers whether she pays this one. */
export const askAboutGoods = (sent: KnownOrder): Promise<boolean> =>
  askToGoOn({
    title,
    message: `No pudimos crear otro pedido: puede que el anterior tenga apartados tus productos. Le faltan ${nameRest(sent)} por pagar.`,
    no: 'Revisar mi compra',
    yes: PAY,
  });
