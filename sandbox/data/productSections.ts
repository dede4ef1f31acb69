import { toSearchHit } from './productAnswers';
import type { Product } from './productRecord';
import { products } from './products';
import type { Stock } from './stock';

/** The first of each design, so that a section doesn't show one shoe in three colours. */
export const designsWhere = (fits: (product: Product) => boolean) => {
  const seen = new Set<string>();
  return products.filter((product) => {
    const design = product.colorIds[0] ?? product.id;
    if (!product.listed || seen.has(design) || !fits(product)) return false;
    seen.add(design);
    return true;
  });
};

/** Takes from all over the list: neighbours in the assortment are of one kind. */
const spread = (list: Product[], count: number) =>
  Array.from(
    { length: Math.min(count, list.length) },
    (_, at) => list[Math.floor((at * list.length) / count)],
  ).filter((product) => product !== undefined);

/** A titled section of product cards, as the home screen and the landing pages have them. */
export const productSection = (title: string, list: Product[], count: number, stock: Stock) => ({
  section: { title },
  products: spread(list, count).map((product) => toSearchHit(product, stock)),
});
