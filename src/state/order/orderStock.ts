import { DELIVERY_STORE_ID } from '@/config/constants';
import type { CartLine } from '@/domain/cart';
import { checkDeliveryAvailability, checkPickupAvailability } from '@/services/bagAvailability';
import { selectCart } from '@/state/cart/cartSelectors';
import {
  selectDeliverySelected,
  selectSchedulesSelected,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import type { AppThunk } from '@/state/store';
import type { SentOrder } from './sentOrder';

/**
 * Asks just before the order which lines of the bag are no longer to be had the way she chose. What is
 * delivered, to a pickup point too, comes from the online store. Fails when that can't be told.
 */
export const findUnavailableLines =
  (unpaid?: SentOrder): AppThunk<Promise<CartLine[]>> =>
  async (_dispatch, getState) => {
    const { items } = selectCart(getState());
    if (selectDeliverySelected(getState())) {
      return checkDeliveryAvailability(leaveOutHeld(items, DELIVERY_STORE_ID, unpaid));
    }
    const storeId = Number(selectSchedulesSelected(getState())?.id);
    return checkPickupAvailability(leaveOutHeld(items, storeId, unpaid), undefined, storeId);
  };

/** What her own unpaid order holds in a store is hers: only what goes beyond it has to be there. */
export const leaveOutHeld = (
  lines: CartLine[],
  storeId: number,
  unpaid?: SentOrder,
): CartLine[] => {
  const { order, delivery } = unpaid?.document ?? {};
  if (delivery?.store_id !== storeId) return lines;
  return lines.flatMap((line) => {
    const held = order?.items?.find(({ sku }) => sku === line.sku)?.qty ?? 0;
    return Number(line.qty) > held ? [{ ...line, qty: Number(line.qty) - held }] : [];
  });
};
