import { services } from '@/config/buildSettings';
import { DELIVERY_STORE_ID } from '@/config/constants';
import type { ProductInventory } from '@/domain/product';
import { readIfFound } from './answers';
import { fetcher } from './fetcher';

/** The stock of a product in one store; null for a product that never had any. */
export const getSizesById = async (
  productId: string,
  realtime = false,
  store: number | string = DELIVERY_STORE_ID,
): Promise<ProductInventory | null> => {
  const query = `product_id=${encodeURIComponent(productId)}&realtime=${realtime}&stores=${store}`;
  return readIfFound(
    await fetcher(`${services.url}/v1/inventories/?${query}`),
    'Failure getting sizes',
  );
};
