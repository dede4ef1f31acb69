import { DELIVERY_STORE_ID } from '@/config/constants';
import {
  type AvailableCustomCartItem,
  countDeliverable,
  countInStore,
  judgeClientOrderItem,
  type MissingLine,
  PICKUP_SEARCH_CENTER,
} from '@/domain/availability';
import type { CartLine } from '@/domain/cart';
import type { CustomCartItem } from '@/domain/clientOrders';
import type { NearbyStoresInventory } from '@/domain/product';
import type { Position } from '@/utils/distance';
import { fewAtOnce } from './fewAtOnce';
import { getSizesById } from './inventoryService';
import { getNearbyStores } from './productService';

// Asked just before paying, so the stock must be today's.
const REALTIME = true;

/** The bag lines that can't be delivered any more. */
export const checkDeliveryAvailability = (
  lines: CartLine[] = [],
  storeId = DELIVERY_STORE_ID,
): Promise<MissingLine[]> =>
  keepUnavailable(lines, async (line) =>
    countDeliverable(
      line,
      await fewAtOnce(() => getSizesById(line.productId, REALTIME, storeId)),
      storeId,
    ),
  );

/** Where the device is, once that is known. */
export interface DevicePosition extends Position {
  loaded: boolean;
}

/** The stock of a bag line in the stores around; null for what was never sold in any. */
export const getPickupStock = (
  { sku, attributes }: CartLine,
  position?: DevicePosition,
): Promise<NearbyStoresInventory | null> => {
  const { latitude, longitude } = position?.loaded ? position : PICKUP_SEARCH_CENTER;
  return fewAtOnce(() =>
    getNearbyStores({
      // The SKU of a size is its product's, followed by two digits.
      artID: sku.slice(0, -2),
      size: Number(attributes.size),
      latitude,
      longitude,
      clickAndCollect: true,
      realtime: REALTIME,
    }),
  );
};

/** The bag lines that the chosen store doesn't have any more. */
export const checkPickupAvailability = (
  lines: CartLine[] = [],
  position: DevicePosition | undefined,
  storeId: number,
): Promise<MissingLine[]> =>
  keepUnavailable(lines, async (line) =>
    countInStore(await getPickupStock(line, position), storeId),
  );

const keepUnavailable = async (
  lines: CartLine[],
  count: (line: CartLine) => Promise<number>,
): Promise<MissingLine[]> => {
  const counted = await Promise.all(
    lines.map(async (line) => ({ ...line, left: await count(line) })),
  );
  return counted.filter(({ qty = 1, left }) => left < qty);
};

interface ClientOrderAvailability {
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
      judgeClientOrderItem(
        item,
        await fewAtOnce(() => getSizesById(item.product_id, REALTIME, storeId)),
      ),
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
