import type { MembershipKind } from '@/domain/purchaseKinds';
import { showAlert } from '@/platform/dialog';
import { openInShop, openOrder, openOrders } from '@/routes/places';
import { getMyHistoricOrders } from '@/services/orderHistoryService';
import { type KnownOrder, sentOrdersOf } from '@/state/order/sentOrder';
import { findStanding } from '@/state/payment/orderStanding';
import type { AppThunk } from '@/state/store';
import { getUserAffiliationMembershipInfoThunk } from '@/state/user/userOperations';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { formatDateWithOptions } from '@/utils/dates';
import { findNewEnd, watchMembershipEnd } from './renewedElsewhere';

/** Of which she knows, and buys another all the same. */
const agreed = new Set<KnownOrder['orderId']>();

const ask = (title: string, message: string, no: string, yes: string) =>
  new Promise<boolean>((resolve) =>
    showAlert({
      title,
      message,
      buttons: [
        { text: no, style: 'cancel', onPress: () => resolve(false) },
        { text: yes, onPress: () => resolve(true) },
      ],
    }),
  );

/**
 * Before she buys a membership that she may have already: one may wait at a till, or she has renewed on
 * another phone. Answers whether she wants another; else she is taken to where she can see hers. Nothing
 * is asked once she has left, and nothing is bought while nobody knows what became of hers.
 */
export const agreeToAnother =
  (kind: MembershipKind, isWanted: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const orders = sentOrdersOf(selectUserCustomerId(getState()));
    const isHere = () => orders.isHere() && isWanted();
    const isRenewal = kind === 'renewal';
    for (const sent of await orders.read()) {
      if (sent.kind !== kind || !sent.seen) continue;
      const standing = await findStanding(sent, orders);
      if (!isHere() || standing.how === 'unknown') return false;
      const isWaiting = standing.how === 'placed' && standing.isFinal && !standing.isPaid;
      if (!isWaiting || agreed.has(standing.sent.orderId)) continue;
      const goesOn = await ask(
        isRenewal ? 'Tu renovación espera tu pago' : 'Tu afiliación espera tu pago',
        'Ya tienes un pedido por pagar. Si compras otro, pagarías los dos.',
        'Ver mi pedido',
        'Continuar',
      );
      if (!isHere()) return false;
      if (!goesOn) {
        void showDetails(standing.sent);
        return false;
      }
      agreed.add(standing.sent.orderId);
    }
    const end = isRenewal && (await dispatch(findNewEnd()));
    if (!end || !isHere()) return isHere();
    void dispatch(getUserAffiliationMembershipInfoThunk());
    const goesOn = await ask(
      'Tu membresía ya se renovó',
      `Ahora vence el ${formatDateWithOptions(end)}. ¿Quieres renovarla otra vez?`,
      'Ir al inicio',
      'Renovar otra vez',
    );
    if (goesOn) await dispatch(watchMembershipEnd(end));
    else if (isHere()) openInShop('Home', 'Home');
    return goesOn && isHere();
  };

/** Where she can pay it, in another way, too. */
const showDetails = async ({ customerId, orderId, sentAt }: KnownOrder) => {
  const history = await getMyHistoricOrders(customerId, 1, 'delivery', sentAt).catch(
    () => undefined,
  );
  const entry = history?.orders.find(({ magento_order_id }) => magento_order_id === orderId);
  if (entry) openOrder(entry);
  else openOrders();
};
