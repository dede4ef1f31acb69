import { DELIVERY_STORE_ID } from '@/config/constants';
import {
  type AvailableCustomCartItem,
  canBeDelivered,
  canBePickedUp,
  judgeClientOrderItem,
  PICKUP_SEARCH_CENTER,
} from '@/domain/availability';
import type { CartLine } from '@/domain/cart';
import type { CustomCartItem } from '@/domain/clientOrders';
import { getSizesById } from './inventoryService';
import { getNearbyStores } from './productService';

// Asked just before paying, so the stock must be today's.
const REALTIME = true;

/** The bag lines that can't be delivered any more. */
export const checkDeliveryAvailability = (
  lines: CartLine[] = [],
  storeId = DELIVERY_STORE_ID,
): Promise<CartLine[]> =>
  keepUnavailable(lines, async (line) =>
    canBeDelivered(line, await getSizesById(line.productId, REALTIME, storeId), storeId),
  );

/** The bag lines that the chosen store doesn't have any more. */
export const checkPickupAvailability = (
  lines: CartLine[] = [],
  position: { loaded: boolean; latitude: number; longitude: number } | undefined,
  storeId: number,
): Promise<CartLine[]> => {
  const { latitude, longitude } = position?.loaded ? position : PICKUP_SEARCH_CENTER;
  return keepUnavailable(lines, async ({ productId, attributes }) => {
    const { size } = attributes;
    const place = { latitude, longitude, clickAndCollect: true, realtime: REALTIME };
    return canBePickedUp(await getNearbyStores({ artID: productId, size, ...place }), storeId);
  });
};

const keepUnavailable = async (
  lines: CartLine[],
  isAvailable: (line: CartLine) => Promise<boolean>,
): Promise<CartLine[]> => {
  const available = await Promise.all(lines.map(isAvailable));
  return lines.filter((_, index) => !available[index]);
};

export interface ClientOrderAvailability {
  availableItems: AvailableCustomCartItem[];
  itemsWithoutStoreInventory: CustomCartItem[];
  itemsWithoutSizeAvailability: CustomCartItem[];
}

/** Sorts the lines of a client's order by whether the member can buy them now. */
export const checkSociaDeliveryAvailability = async (
  items: CustomCartItem[] = [],
  storeId = DELIVERY_STORE_ID,
): Promise<ClientOrderAvailability> => {
  const judged = await Promise.all(
    items.map(async (item) =>
      judgeClientOrderItem(item, await getSizesById(item.product_id, REALTIME, storeId), storeId),
    ),
  );
  const sorted: ClientOrderAvailability = {
    availableItems: [],
    itemsWithoutStoreInventory: [],
    itemsWithoutSizeAvailability: [],
  };
  for (const judgement of judged) {
    if (judgement.list === 'availableItems') sorted.availableItems.push(judgement.item);
    else sorted[judgement.list].push(judgement.item);
  }
  return sorted;
};
