import { DELIVERY_STORE_ID } from '@/config/constants';
import type { ProductInventory, SizeAvailability, StoreInventory } from '@/domain/product';
import { type Gaps, lookUp } from './request';

interface InventoryAnswer {
  product_id: string;
  availabilities?: Gaps<SizeAvailability, 'size_label'>[] | null;
  inventories?: Gaps<StoreInventory, 'availability'>[] | null;
}

/** The stock of a product in the stores that the query names; null for one that never had any. */
export const lookUpInventory = async (query: string): Promise<ProductInventory | null> => {
  const path = `/v1/inventories/?${query}`;
  const answer = await lookUp<InventoryAnswer>({ path, failure: 'Failure getting sizes' });
  return (
    answer && {
      ...answer,
      availabilities: (answer.availabilities ?? []).map((size) => ({
        ...size,
        size_label: size.size_label ?? '',
      })),
      inventories: (answer.inventories ?? []).map((store) => ({
        ...store,
        availability: store.availability ?? [],
      })),
    }
  );
};

/** The stock of a product in one store. */
export const getSizesById = (
  productId: string,
  realtime = false,
  store: number | string = DELIVERY_STORE_ID,
): Promise<ProductInventory | null> =>
  lookUpInventory(
    `product_id=${encodeURIComponent(productId)}&realtime=${realtime}&stores=${store}`,
  );
