/*
 * Lays out price lists as fixed-width text. One part derives a title, a file name and a division
 * for each list; the other turns a division's listed products that a store has in stock into pages
 * of lines. Headings and product lines pass through the same column helper, which keeps them
 * aligned.
 */
import { lowestPrice } from './productAnswers';
import type { Product } from './productRecord';
import { products, slugOf } from './products';
import type { Stock } from './stock';
import type { Store } from './stores';

const LINES_A_PAGE = 56;

const divisions = [
  { name: 'Calzado', division: 'CALZADO' },
  { name: 'Ropa', division: 'ROPA' },
  { name: 'Joyería y Accesorios', division: 'JOYERIA Y ACCESORIOS' },
];

/** The lists that every store has. */
export const priceListFiles = divisions.map(({ name, division }) => ({
  name: `Lista de precios ${name}`,
  file: `${slugOf(name)}.pdf`,
  division,
}));

/**
 * Names are cut at 34 characters in a column of 36, so two spaces always remain before the
 * department. Padding never cuts, so a longer value elsewhere shifts the rest of its line.
 */
const columns = (id: string, name: string, department: string, member: string, customer: string) =>
  [
    id.padEnd(9),
    name.slice(0, 34).padEnd(36),
    department.padEnd(12),
    member.padStart(10),
    customer.padStart(12),
  ].join('');

const lineOf = (product: Product) =>
  columns(
    product.id,
    product.name,
    product.department,
    `$${lowestPrice(product, 'member')}`,
    `$${lowestPrice(product, 'customer')}`,
  );

/** What a store sells of a division, line by line on pages. */
export const priceListPages = (store: Store, division: string, stock: Stock): string[][] => {
  const lines = products
    .filter((product) => product.listed && product.division === division)
    .filter((product) => stock.isIn(product, [store.id]))
    .map(lineOf);
  // An empty list still gets one page with its headings; 57 products make two pages.
  const count = Math.max(1, Math.ceil(lines.length / LINES_A_PAGE));
  return Array.from({ length: count }, (_, page) => [
    `Corvessa ${store.name} - ${division} - hoja ${page + 1} de ${count}`,
    '',
    columns('ID', 'Producto', 'Para', 'Socia', 'Público'),
    '',
    ...lines.slice(page * LINES_A_PAGE, (page + 1) * LINES_A_PAGE),
  ]);
};
