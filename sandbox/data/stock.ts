import { recordsOf } from '../world';
import type { Product } from './productRecord';
import { hashOf } from './random';
import type { ProductSize } from './sizes';
import { ONLINE_STORE_ID, physicalStores, stores } from './stores';

const storeThatHasIt = (product: Product) =>
  physicalStores[hashOf(product.id) % physicalStores.length]?.id;

/** What a store has of a size before anybody buys. */
const delivered = (product: Product, size: ProductSize, storeId: number): number => {
  if (!product.listed) return storeId === ONLINE_STORE_ID ? 999 : 25;
  const hash = hashOf(`${size.sku}@${storeId}`);
  const pieces = storeId === ONLINE_STORE_ID ? 8 + (hash % 30) : hash % 9;
  switch (product.supply) {
    case 'everywhere':
      return pieces;
    case 'partly':
      return hashOf(size.sku) % 5 < 2 ? 0 : pieces;
    case 'oneStore':
      return storeId === storeThatHasIt(product) ? 2 + (hash % 4) : 0;
    default:
      return 0;
  }
};

/** The pieces in each store, size by size. */
class Stock {
  private readonly changed = new Map<string, number>();

  left(product: Product, size: ProductSize, storeId: number): number {
    return this.changed.get(`${size.sku}@${storeId}`) ?? delivered(product, size, storeId);
  }

  isIn(product: Product, storeIds: number[]): boolean {
    return product.sizes.some((size) => storeIds.some((id) => this.left(product, size, id) > 0));
  }

  isAnywhere(product: Product): boolean {
    return this.isIn(product, allStoreIds);
  }

  /** Takes the pieces out of a store; false, and nothing is taken, when there are fewer. */
  take(product: Product, size: ProductSize, storeId: number, pieces: number): boolean {
    const left = this.left(product, size, storeId);
    if (left < pieces) return false;
    this.changed.set(`${size.sku}@${storeId}`, left - pieces);
    return true;
  }

  putBack(product: Product, size: ProductSize, storeId: number, pieces: number) {
    this.changed.set(`${size.sku}@${storeId}`, this.left(product, size, storeId) + pieces);
  }
}

const allStoreIds = stores.map(({ id }) => id);

export type { Stock };
/** `stockOf(sandbox.world).take(product, size, storeId, 2)` */
export const stockOf = recordsOf(() => new Stock());
