import { Delivery } from '@/config/delivery';
import { remoteConfigs } from '@/config/remoteConfig';
import type { ProductInventory, ProductLocationRow } from '@/domain/product';
import type { Store } from '@/domain/store';
import { lookUpInventory } from './inventoryService';
import { request } from './request';

/** The stores that one can walk into, or all of them with the online shop. */
export const getStores = (all = false): Promise<Store[]> =>
  request({ path: `/v1/stores${all ? '' : '/physical'}` });

/** Fails for a product that never had any. */
export const getStoreInventoryForProduct = async (
  storeId: number,
  productId: string,
): Promise<ProductInventory> => {
  const inventory = await lookUpInventory(
    `product_id=${encodeURIComponent(productId)}&store=${storeId}`,
  );
  if (!inventory) throw new Error(`No stock of ${productId}`);
  return inventory;
};

/** Where products stand inside a store: a row for each range of sizes. */
export const findProducts = (
  store_id: number,
  products: { product_id: number }[],
): Promise<ProductLocationRow[]> =>
  request({
    method: 'POST',
    path: '/v1/api-composer/product-locations',
    body: { store_id, products },
    maySendTwice: true,
  });

/** The stock of a product in several stores; null for a product that never had any. */
export const getInventoriesForStores = (
  storeIds: (number | string)[],
  productId: string,
): Promise<ProductInventory | null> => {
  const stores = storeIds.map((id) => `&stores=${id}`).join('');
  return lookUpInventory(`product_id=${encodeURIComponent(productId)}${stores}`);
};

/** Brings the delivery estimate that holds where no better one is known. */
export const getEstimatedDefaultTime = async (): Promise<string> => {
  const estimate = (await readDefaultEstimate()) ?? remoteConfigs.defaultDeliveryEstimate();
  Delivery.updateDeliveryDefault(estimate);
  return estimate;
};

const readDefaultEstimate = async (): Promise<string | undefined> => {
  try {
    const path = '/v1/estimates/default_cdmx';
    return (await request<{ default_message?: string }>({ path })).default_message;
  } catch {
    return undefined;
  }
};
