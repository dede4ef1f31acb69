import type { Product } from './data/productRecord';
import { products } from './data/products';

/** Without accents and in capitals: searches look at neither. */
export const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toUpperCase();

const smallWords = ['A', 'CON', 'DE', 'DEL', 'EL', 'EN', 'LA', 'LAS', 'LOS', 'PARA', 'Y'];
/** What people call a division that has another name in the shop. */
const otherNames: Record<string, string> = {
  CALZADO: 'ZAPATOS',
  'JOYERIA Y ACCESORIOS': 'BISUTERIA',
};

const wordsOf = (text: string) =>
  fold(text)
    .split(/[^A-Z0-9]+/)
    .filter((word) => word && !smallWords.includes(word));

const index = new Map(
  products.map((product) => {
    const { name, brand, model, division, department, category, subcategory, material, color } =
      product;
    const offers = [product.offerFlag, ...product.promotions.map((promotion) => promotion.name)];
    const rest = [brand, model, division, otherNames[division] ?? '', department, category]
      .concat(subcategory, material, color.name, offers)
      .join(' ');
    return [product, { name: wordsOf(name), rest: wordsOf(rest) }];
  }),
);

const begins = (words: string[] = [], part: string) => words.some((word) => word.startsWith(part));

/** Finds "bota" for "botas". */
const singular = (word: string) => (word.length > 3 ? word.replace(/(ES|S)$/, '') : word);

export const isNumber = (text: string) => /^\d+$/.test(text.trim());

const hasNumber = ({ id, listed, sizes }: Product, number: string) =>
  (listed ? id.startsWith(number) : id === number) ||
  sizes.some(({ sku, barcode }) => sku === number || barcode === number);

/** A number means a product's number, a size's SKU or a barcode; of words, each must be found. */
export const findsText = (text: string): ((product: Product) => boolean) => {
  if (isNumber(text)) return (product) => hasNumber(product, text.trim());
  const parts = wordsOf(text).map(singular);
  return (product) => {
    const words = index.get(product);
    return parts.every((part) => begins(words?.name, part) || begins(words?.rest, part));
  };
};

/** A product that is called so counts more than one that only belongs there. */
export const relevanceOf = (text: string, product: Product): number => {
  const name = index.get(product)?.name;
  return wordsOf(text).filter((word) => begins(name, singular(word))).length;
};
