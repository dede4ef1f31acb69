import { services } from '@/config/buildSettings';
import { Delivery } from '@/config/delivery';
import { remoteConfigs } from '@/config/remoteConfig';
import type { ProductInventory, ProductLocationRow } from '@/domain/product';
import type { Store } from '@/domain/store';
import { readOrExplain } from './answers';
import { fetcher } from './fetcher';

const inventoriesUrl = (productId: string) =>
  `${services.url}/v1/inventories/?product_id=${encodeURIComponent(productId)}`;

/** The stores that one can walk into, or all of them with the online shop. */
export const getStores = async (all = false): Promise<Store[]> =>
  readOrExplain(await fetcher(`${services.url}/v1/stores${all ? '' : '/physical'}`));

export const getStoreInventoryForProduct = async (
  storeId: number,
  productId: string,
): Promise<ProductInventory> =>
  readOrExplain(await fetcher(`${inventoriesUrl(productId)}&store=${storeId}`));

/** Where products stand inside a store: a row for each range of sizes. */
export const findProducts = async (
  store_id: number,
  products: { product_id: number }[],
): Promise<ProductLocationRow[]> =>
  readOrExplain(
    await fetcher(
      `${services.url}/v1/api-composer/product-locations`,
      'POST',
      JSON.stringify({ store_id, products }),
    ),
  );

/** The stock of a product in several stores; null for a product that never had any. */
export const getInventoriesForStores = async (
  storeIds: (number | string)[],
  productId: string,
): Promise<ProductInventory | null> => {
  const stores = storeIds.map((id) => `&stores=${id}`).join('');
  const response = await fetcher(`${inventoriesUrl(productId)}${stores}`);
  return response.status === 404 ? null : readOrExplain(response);
};

/** Brings the delivery estimate that holds where no better one is known. */
export const getEstimatedDefaultTime = async (): Promise<string> => {
  const estimate = (await readDefaultEstimate()) ?? remoteConfigs.defaultDeliveryEstimate();
  Delivery.updateDeliveryDefault(estimate);
  return estimate;
};

const readDefaultEstimate = async (): Promise<string | undefined> => {
  try {
    const response = await fetcher(`${services.url}/v1/estimates/default_cdmx`);
    return response.status === 200 ? (await response.json()).default_message : undefined;
  } catch {
    return undefined;
  }
};
