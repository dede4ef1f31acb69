import { DELIVERY_STORE_ID } from '@/config/constants';
import type { ProductInventory } from '@/domain/product';
import { lookUp } from './request';

/** The stock of a product in one store; null for a product that never had any. */
export const getSizesById = (
  productId: string,
  realtime = false,
  store: number | string = DELIVERY_STORE_ID,
): Promise<ProductInventory | null> => {
  const query = `product_id=${encodeURIComponent(productId)}&realtime=${realtime}&stores=${store}`;
  return lookUp({ path: `/v1/inventories/?${query}`, failure: 'Failure getting sizes' });
};
