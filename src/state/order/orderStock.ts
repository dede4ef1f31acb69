import type { CartLine } from '@/domain/cart';
import { checkDeliveryAvailability, checkPickupAvailability } from '@/services/bagAvailability';
import { selectCart } from '@/state/cart/cartSelectors';
import {
  selectDeliverySelected,
  selectSchedulesSelected,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import type { AppThunk } from '@/state/store';

/**
 * Asks just before the order which lines of the bag are no longer to be had the way she chose. What is
 * delivered, to a pickup point too, comes from the online store. Fails when that can't be told.
 */
export const findUnavailableLines =
  (): AppThunk<Promise<CartLine[]>> => async (_dispatch, getState) => {
    const { items } = selectCart(getState());
    if (selectDeliverySelected(getState())) return checkDeliveryAvailability(items);
    const store = selectSchedulesSelected(getState());
    return checkPickupAvailability(items, undefined, Number(store?.id));
  };
