import { getOrderDetails } from '@/services/orderHistoryService';
import { getInitPoint, paymentsService } from '@/services/paymentsService';
import { isTurnedDown, lookIfAllowed } from '@/services/request';
import type { KnownOrder } from '@/state/order/orderCourse';
import type { SentOrders } from '@/state/order/sentOrder';

type PreferenceRequest = Parameters<typeof paymentsService.createPreference>[0];

interface Preference {
  preferenceId: string;
  initPoint: string;
}

/**
 * What the web checkout of an order opens with. A shop may make only one for each order, so the one that is known
 * serves again, until the shop refuses it.
 */
export const findPreference = async (
  sent: KnownOrder,
  orders: SentOrders,
  request: PreferenceRequest,
): Promise<Preference> => {
  const keep = (preferenceId: string) => orders.update(sent, { preferenceId });
  const { customerId, orderId, preferenceId: known } = sent;
  if (known) {
    const initPoint = await lookIfAllowed(`page ${known}`, () => readInitPoint(known), undefined);
    if (initPoint) {
      await keep(known);
      return { preferenceId: known, initPoint };
    }
  }
  try {
    const { preference_id, init_point } = await paymentsService.createPreference(request);
    await keep(preference_id);
    return { preferenceId: preference_id, initPoint: init_point };
  } catch (error) {
    // It may have been made, and only its answer lost.
    const details = await getOrderDetails(customerId, orderId).catch((cause) => {
      if (isTurnedDown(cause)) return undefined;
      throw new Error('preference: Nobody knows whether there is one', { cause });
    });
    const preferenceId = details?.mercado_pago_preference_id;
    if (!preferenceId || preferenceId === known) throw error;
    return findPreference({ ...sent, preferenceId }, orders, request);
  }
};

/** Nothing for one that the shop refuses. Fails when it can't be read just now. */
const readInitPoint = async (preferenceId: string) => {
  try {
    return await getInitPoint({ preferenceId });
  } catch (error) {
    if (error instanceof Error && isTurnedDown(error.cause)) return undefined;
    throw error;
  }
};
