import { lowestPrice } from './productAnswers';
import type { Product } from './productRecord';
import { productById, products } from './products';
import { hashOf } from './random';
import type { Stock } from './stock';
import { ONLINE_STORE_ID } from './stores';

/** What the app tells of the product that others should be like. */
export interface Wish {
  division: string;
  section: string;
  category: string;
  subcategory: string;
  name: string;
  color?: string;
  brand?: string;
  catalogs: string[];
  shuffle: boolean;
}

const MOST = 24;

const likeness = (product: Product, wish: Wish) =>
  (product.subcategory === wish.subcategory ? 8 : 0) +
  (product.category === wish.category ? 4 : 0) +
  (product.color.name === wish.color ? 2 : 0) +
  (product.brand === wish.brand ? 1 : 0);

/** In stock, for the same people, the most alike first; shuffled, those are mixed. */
export const recommend = (wish: Wish, stock: Stock): Product[] => {
  const alike = products
    .filter(
      (product) =>
        product.listed &&
        product.division === wish.division &&
        product.department === wish.section &&
        product.name !== wish.name &&
        stock.isAnywhere(product),
    )
    .sort((a, b) => likeness(b, wish) - likeness(a, wish))
    .slice(0, MOST);
  const place = ({ id }: Product) => hashOf(`${wish.name}/${id}`);
  return wish.shuffle ? alike.sort((a, b) => place(a) - place(b)) : alike;
};

const SUBSTITUTES = 6;

/** What a store has in the size of a product that it lacks, the closest price first. */
export const substitutesFor = (
  origin: { product_id: string; size: number | null },
  stock: Stock,
  storeId = ONLINE_STORE_ID,
): Product[] => {
  const wanted = productById(origin.product_id);
  if (!wanted) return [];
  const difference = (product: Product) =>
    Math.abs(lowestPrice(product, 'customer') - lowestPrice(wanted, 'customer'));
  return products
    .filter(
      (product) =>
        product.listed &&
        product.id !== wanted.id &&
        product.subcategory === wanted.subcategory &&
        product.department === wanted.department &&
        product.sizes.some(
          (size) =>
            (origin.size === null || Number(size.code) === origin.size) &&
            stock.left(product, size, storeId) > 0,
        ),
    )
    .sort((a, b) => difference(a) - difference(b))
    .slice(0, SUBSTITUTES);
};
