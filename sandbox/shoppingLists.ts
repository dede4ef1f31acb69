import { priceInBag } from './cartTotals';
import { imagesOf, toLocations } from './data/productAnswers';
import type { Product } from './data/productRecord';
import { productBySizeSku, products } from './data/products';
import type { ProductSize } from './data/sizes';
import type { Stock } from './data/stock';
import { recordsOf } from './world';

export interface ListedItem {
  sku: string;
  qty: number;
  added_to_cart: boolean;
  /** By store: marked found, marked not found; nothing before she has looked there. */
  found: Map<number, boolean | null>;
}

export interface ShoppingList {
  id: number;
  owner: string;
  name: string;
  /** Where she looked last. */
  store_id: number | null;
  items: ListedItem[];
}

/** The section of what has no place in the store. */
const NOWHERE = '|N/A|';

export const newItem = (sku: string, qty: number): ListedItem => ({
  sku,
  qty,
  added_to_cart: false,
  found: new Map(),
});

const firstList = (): ShoppingList => {
  const chosen = products.filter(({ listed }) => listed).filter((_, at) => at % 90 === 4);
  const items = chosen.flatMap(({ sizes }, at) => {
    const size = sizes[Math.floor(sizes.length / 2)];
    return size ? [newItem(size.sku, 1 + (at % 2))] : [];
  });
  return { id: 701, owner: '100001', name: 'Pedido de Lupita', store_id: null, items };
};

export const shoppingListsOf = recordsOf(() => {
  const list = firstList();
  return new Map([[list.id, list]]);
});

export const summaryOf = ({ id, name, store_id, items }: ShoppingList) => ({
  id,
  name,
  store_id,
  items_qty: items.length,
});

/** What a store has never had stands nowhere in it. */
const placeOf = (product: Product, size: ProductSize, stock: Stock, storeId: number) => {
  const isKnownThere = product.supply !== 'coming' && product.supply !== 'oneStore';
  if (!product.listed || !(isKnownThere || stock.isIn(product, [storeId]))) return undefined;
  const skus = product.sizes.map(({ sku }) => sku);
  const isBefore = (sku: string) => skus.indexOf(sku) <= skus.indexOf(size.sku);
  return toLocations(product, storeId)
    .filter(({ sku }) => isBefore(sku))
    .at(-1);
};

const describe = (item: ListedItem, product: Product, size: ProductSize, isMember: boolean) => ({
  sku: item.sku,
  product_id: product.id,
  name: product.name,
  image: imagesOf(product)[0] ?? '',
  color: product.color.name,
  size_label: size.label,
  qty: item.qty,
  price: priceInBag(product, size, isMember),
  added_to_cart: item.added_to_cart,
});

/** The items by their section in the store; without a store there is only one. */
export const sectionsOf = (
  { items }: ShoppingList,
  stock: Stock,
  isMember: boolean,
  storeId?: number,
) => {
  const sections: Record<string, object[]> = {};
  for (const item of items) {
    const { product, size } = productBySizeSku(item.sku) ?? {};
    if (!product || !size) continue;
    const place = storeId === undefined ? undefined : placeOf(product, size, stock, storeId);
    const section = place ? `Nave ${place.building}` : NOWHERE;
    sections[section] ??= [];
    sections[section].push({
      ...describe(item, product, size, isMember),
      found: (storeId !== undefined && item.found.get(storeId)) ?? null,
      available: storeId !== undefined && stock.isIn(product, [storeId]),
      available_other_size: storeId !== undefined && stock.left(product, size, storeId) > 0,
      location: place ? `Pasillo ${place.location}` : '',
      tramo: place?.tramo ?? '',
      level: place?.level ?? '',
    });
  }
  return sections;
};
