import type { Catalog } from './catalogs';
import type { Product } from './productRecord';
import { products } from './products';

const PRODUCTS_A_PAGE = 4;
/** Sisters in another colour follow each other: a step keeps a page varied. */
const STEP = 11;

export const productsIn = ({ productId }: Catalog): Product[] =>
  products.filter(({ catalogIds }) => catalogIds.includes(productId));

/** What each page behind the cover shows. */
export const pagesOf = (catalog: Catalog): Product[][] => {
  const shown = productsIn(catalog);
  const places = Math.min(shown.length, (catalog.pages - 1) * PRODUCTS_A_PAGE);
  return inPages(
    Array.from({ length: places }, (_, place) => shown[(place * STEP) % shown.length]).filter(
      (product) => product !== undefined,
    ),
  );
};

export const inPages = (shown: Product[]): Product[][] =>
  Array.from({ length: Math.ceil(shown.length / PRODUCTS_A_PAGE) }, (_, page) =>
    shown.slice(page * PRODUCTS_A_PAGE, (page + 1) * PRODUCTS_A_PAGE),
  );
