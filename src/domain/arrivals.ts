import { findCustomAttribute } from './attributes';
import type { ArrivalDate, ProductFull, ProductInventory } from './product';
import { buildSizeSku } from './sizeSku';

/** Every store gets the same sizes of a new product; this one's arrivals name them. */
const STORE_THAT_NAMES_SIZES = 1;

/** The stock of a product that has never been in any: the sizes that are on their way, none of them there. */
export const getInventoryFromArrivals = (
  { sku: product_id, children }: Pick<ProductFull, 'sku' | 'children'>,
  arrivals: ArrivalDate[],
  storeIds: number[],
): ProductInventory => {
  const findSku = (size: Pick<ArrivalDate, 'size' | 'size_label'>) =>
    children.find((child) => findCustomAttribute('size_label', child) === size.size_label)?.sku ??
    buildSizeSku(product_id, size);
  const sizesIn = (storeId: number) =>
    arrivals
      .filter(({ store_id }) => store_id === storeId)
      .map(({ size, size_label }) => ({ size, size_label, sku: findSku({ size, size_label }) }));
  return {
    product_id,
    availabilities: sizesIn(STORE_THAT_NAMES_SIZES).map((size) => ({
      ...size,
      is_available_online: false,
      is_available_pickup: false,
    })),
    inventories: storeIds.map((store_id) => ({
      store_id,
      availability: sizesIn(store_id).map((size) => ({
        ...size,
        quantity: 0,
        days_of_availability: 0,
        is_available: false,
      })),
    })),
  };
};
