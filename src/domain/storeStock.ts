import type { NearbyStore, SizeAvailability } from './product';

/** The stock of each size in the stores, by the size's label. */
export type StockBySize = Record<string, NearbyStore[] | undefined>;

export const findStock = (
  stock: StockBySize,
  sizeLabel: string | undefined,
  storeId: number | undefined,
): NearbyStore | undefined =>
  stock[sizeLabel ?? '']?.find((store) => Number(store.store_id) === storeId);

const hasPieces = (store?: NearbyStore): boolean =>
  Boolean(store?.is_available && store.quantity > 0);

/** Whether any store has a piece in any size. */
export const isAnywhere = (stock: StockBySize): boolean =>
  Object.values(stock).some((stores) => stores?.some(hasPieces));

/** What a store can offer to somebody who wants a size: that one, others, or nothing close to it. */
type StoreOffer =
  | { kind: 'wanted'; isInStock: boolean }
  | { kind: 'others'; sizes: SizeAvailability[] }
  | { kind: 'none' };

/** Other sizes are only worth a look when the store has the one just below or above. */
export const getStoreOffer = (
  stock: StockBySize,
  sizes: SizeAvailability[],
  wanted: string,
  storeId: number,
): StoreOffer => {
  const stockOf = (label?: string) => findStock(stock, label, storeId);
  if (stockOf(wanted)?.is_available)
    return { kind: 'wanted', isInStock: hasPieces(stockOf(wanted)) };
  const position = sizes.findIndex(({ size_label }) => size_label === wanted);
  const neighbours = [sizes[position - 1], sizes[position + 1]];
  return neighbours.some((size) => size && hasPieces(stockOf(size.size_label)))
    ? { kind: 'others', sizes: sizes.filter((size) => stockOf(size.size_label)?.is_available) }
    : { kind: 'none' };
};
