import { DELIVERY_STORE_ID } from '@/config/constants';
import type { MissingLine } from '@/domain/availability';
import type { CartLine } from '@/domain/cart';
import type { LineStock } from '@/domain/pickupStores';
import { checkDeliveryAvailability, checkPickupAvailability } from '@/services/bagAvailability';
import { selectCart } from '@/state/cart/cartSelectors';
import {
  selectDeliverySelected,
  selectSchedulesSelected,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { isStanding, type SentOrder } from '@/state/order/orderCourse';
import { sentOrdersOf } from '@/state/order/sentOrder';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';

// What her own unpaid orders hold of the bag is hers, and counts as there.

/**
 * Asks just before the order which lines of the bag are no longer to be had the way she chose. What is
 * delivered, to a pickup point too, comes from the online store. Fails when that can't be told.
 */
export const findUnavailableLines =
  (): AppThunk<Promise<CartLine[]>> => async (dispatch, getState) => {
    const { items } = selectCart(getState());
    const unpaid = await dispatch(findUnpaidOrders());
    if (selectDeliverySelected(getState())) {
      return checkDeliveryAvailability(leaveOutHeld(items, DELIVERY_STORE_ID, unpaid));
    }
    const storeId = Number(selectSchedulesSelected(getState())?.id);
    return checkPickupAvailability(leaveOutHeld(items, storeId, unpaid), undefined, storeId);
  };

/** Lines of the bag that can't be delivered, asked while she chooses how to get them. */
export const findUndeliverableLines =
  (): AppThunk<Promise<MissingLine[]>> => async (dispatch, getState) => {
    const { items } = selectCart(getState());
    const unpaid = await dispatch(findUnpaidOrders());
    const missing = await checkDeliveryAvailability(leaveOutHeld(items, DELIVERY_STORE_ID, unpaid));
    return items.flatMap((line) => {
      const rest = missing.find(({ sku }) => sku === line.sku);
      if (!rest) return [];
      return { ...line, left: rest.left + Number(line.qty) - Number(rest.qty) };
    });
  };

/** What the stores around her have of the bag, with what her own unpaid orders hold there. */
export const addHeldStock =
  (stock: LineStock[]): AppThunk<Promise<LineStock[]>> =>
  async (dispatch) => {
    const unpaid = await dispatch(findUnpaidOrders());
    return stock.map(({ line, inventory }) => ({
      line,
      inventory: inventory && {
        ...inventory,
        store_inventories: inventory.store_inventories.map((store) => {
          const held = countHeld(line, Number(store.store_id), unpaid);
          if (held === 0) return store;
          return { ...store, is_available: true, quantity: store.quantity + held };
        }),
      },
    }));
  };

/** As the device knows them: whether they still wait is asked before she orders. */
const findUnpaidOrders = (): AppThunk<Promise<SentOrder[]>> => async (_, getState) => {
  const orders = sentOrdersOf(selectUserCustomerId(getState()));
  const sent = await orders.findOfBag(selectCart(getState()).id);
  return sent.filter((one) => !isStanding(one));
};

/** She pays one of them, so the one that holds most counts. */
const countHeld = ({ sku, attributes }: CartLine, storeId: number, unpaid: SentOrder[]): number => {
  // No product describes the line any more, so that it can't be ordered anew.
  if (attributes.sizeLabel === undefined) return 0;
  return Math.max(
    0,
    ...unpaid
      .filter(({ document }) => document.delivery?.store_id === storeId)
      .map(({ document }) => document.order?.items?.find((item) => item.sku === sku)?.qty ?? 0),
  );
};

/** Only what goes beyond it has to be there. */
const leaveOutHeld = (lines: CartLine[], storeId: number, unpaid: SentOrder[]): CartLine[] =>
  lines.flatMap((line) => {
    const rest = Number(line.qty) - countHeld(line, storeId, unpaid);
    return rest > 0 ? [{ ...line, qty: rest }] : [];
  });
