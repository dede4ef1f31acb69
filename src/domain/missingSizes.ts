import { getFormatedDate } from '@/utils/dates';
import type { ProductSummary } from './search';

/** Which sizes a store lacks of a product, and when the next of them comes. */
export interface MissingSizes {
  displayProductsUnavailable: boolean;
  sizesLabel: string;
  nextArrival: string;
}

const nothingMissing: MissingSizes = {
  displayProductsUnavailable: false,
  sizesLabel: '',
  nextArrival: '',
};

type StockedProduct = Pick<ProductSummary, 'is_on_catalog_vig' | 'physical_store_inventory'>;

/** Only products of a current catalog are ordered again. */
export const getMissingSizes = (product: StockedProduct, storeId = 1): MissingSizes => {
  const store = product.physical_store_inventory?.find(
    ({ id, has_sizes_without_stock }) => id === String(storeId) && has_sizes_without_stock,
  );
  if (!product.is_on_catalog_vig || !store) return nothingMissing;
  const missing = store.size_inventories?.filter(({ inventory }) => inventory === 0) ?? [];
  // The day as it is written, whatever the device's time zone makes of that midnight.
  const [nextDay] = missing.flatMap(({ arrival_date }) => arrival_date?.slice(0, 10) || []).sort();
  return {
    displayProductsUnavailable: true,
    sizesLabel: `Tallas no disponibles: ${missing.map(({ size }) => size).join(',')}`,
    nextArrival: (nextDay && getFormatedDate(nextDay)) || 'Sin fecha estimada',
  };
};
