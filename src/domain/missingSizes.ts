import { getDateFromLocalDateFormat, getFormatedDate } from '@/utils/dates';
import { checkAvailability } from './availability';
import type { ArrivalDate, ProductInventory } from './product';
import type { ProductSummary } from './search';
import { DEFAULT_STORE_ID } from './store';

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
export const getMissingSizes = (
  product: StockedProduct,
  storeId = DEFAULT_STORE_ID,
): MissingSizes => {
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

/** For the product on its own page: from the store's stock, and what is on its way to it. */
export const getMissingSizesOnPage = (
  inventory: ProductInventory | null,
  arrivals: ArrivalDate[],
  storeId: number,
  now = new Date(),
): MissingSizes => {
  const store = inventory?.inventories?.find(({ store_id }) => store_id === storeId);
  const missing = store?.availability.filter(({ quantity }) => quantity === 0) ?? [];
  if (!inventory || missing.length === 0) return nothingMissing;
  const labels = missing.map(({ size_label }) => size_label);
  const days = arrivals
    .filter(({ store_id, size_label }) => store_id === storeId && labels.includes(size_label))
    .flatMap(({ arrival_date }) => getDateFromLocalDateFormat(arrival_date) ?? [])
    .filter((day) => day > now)
    .sort((one, other) => one.getTime() - other.getTime());
  const isGone = !days[0] && !checkAvailability(inventory.availabilities);
  return {
    displayProductsUnavailable: true,
    sizesLabel: isGone ? 'Producto no disponible' : `Tallas no disponibles: ${labels.join(',')}`,
    nextArrival: (days[0] && getFormatedDate(days[0])) || 'Sin fecha estimada',
  };
};
