/*
 * Draws the covers and inner pages of catalogs and the fronts of stores as SVG text.
 * `catalogPicture` finds a catalog by its slug or product number and hands it to `cover` or
 * `innerPage`, which fill a canvas of the same size with lettering and placed products;
 * `storePicture` does the like for a store, with `shopWindow` and `tree` as its parts. Colours and
 * goods follow from list positions and ids, so the same name gives the same picture as long as the
 * data stay the same. Later pieces cover earlier ones, so the order in each `content` matters.
 */
import { pagesOf, productsIn } from '../data/catalogPages';
import { type Catalog, catalogs } from '../data/catalogs';
import { lowestPrice } from '../data/productAnswers';
import { stores } from '../data/stores';
import { lettering } from './lettering';
import { circle, darker, ellipse, lighter, line, part, rectangle } from './paint';
import type { Drawn } from './productPicture';
import { chosen, placedProduct } from './scene';

const INK = '#2a2028';
const PINK = '#cb257c';
const tones = ['#f2c9d1', '#bcd3e6', '#f7dc8f', '#c8dfcb', '#e5d2b8', '#f3b59b', '#cfc0e3'];

/** Readers enlarge them. */
const PAGE = { width: 900, height: 1200, original: 1600 };

const cover = (catalog: Catalog): Drawn => {
  // The catalogs take the seven tones in turn: the one at index 8 gets the tone at index 1.
  const tone = tones[catalogs.indexOf(catalog) % tones.length] ?? PINK;
  const shown = productsIn(catalog);
  // The share must stay below 1 to keep the index in range. Of 20 products, 0.55, 0.1 and 0.83
  // pick those at 11, 2 and 16; an empty catalog gives undefined, for which `placedProduct` draws
  // nothing.
  const pick = (share: number) => shown[Math.floor(shown.length * share)];
  return {
    ...PAGE,
    content: [
      rectangle(0, 0, 900, 1200, tone),
      circle(470, 770, 350, lighter(tone, 0.5)),
      circle(830, 1130, 190, darker(tone, 0.12)),
      // Below what the app lays over a cover's upper edge.
      lettering('Corvessa', 450, 172, {
        size: 82,
        tone: INK,
        weight: 14,
        align: 'middle',
        within: 760,
      }),
      line('M70 288 H830', INK, 3),
      lettering(catalog.name, 450, 324, {
        size: 46,
        tone: INK,
        weight: 16,
        align: 'middle',
        // Narrow tiles cut the cover at its sides.
        within: 640,
      }),
      placedProduct(pick(0.55), { x: 190, y: 440, size: 540, turn: -8 }),
      placedProduct(pick(0.1), { x: 60, y: 830, size: 330, turn: 6 }),
      placedProduct(pick(0.83), { x: 520, y: 840, size: 320, turn: -4 }),
    ].join(''),
  };
};

/**
 * Page 0 is the cover, so page 1 shows the first entry of `pagesOf` and is printed with the number
 * 2. Adding the page to the catalog's index changes the tone from one page to the next.
 */
const innerPage = (catalog: Catalog, page: number): Drawn => {
  const tone = tones[(catalogs.indexOf(catalog) + page) % tones.length] ?? PINK;
  const cells = (pagesOf(catalog)[page - 1] ?? []).map((product, at) => {
    // Two columns and two rows: products 0 and 1 lie above, 2 and 3 below. A fifth would land on
    // the third, so a page has room for four.
    const x = at % 2 ? 462 : 38;
    const y = at < 2 ? 130 : 640;
    return [
      rectangle(x, y, 400, 480, lighter(tone, 0.72), 'rx="22"'),
      placedProduct(product, { x: x + 50, y: y + 20, size: 300 }),
      lettering(product.name, x + 24, y + 346, { size: 23, tone: INK, within: 350 }),
      lettering(`ID ${product.id}`, x + 24, y + 386, { size: 16, tone: '#6d6470', within: 350 }),
      // Only offers are printed with their price.
      product.offerFlag
        ? lettering(`$${lowestPrice(product, 'customer')}`, x + 24, y + 424, {
            size: 34,
            tone: PINK,
            weight: 17,
          })
        : '',
    ].join('');
  });
  return {
    ...PAGE,
    content: [
      rectangle(0, 0, 900, 1200, '#ffffff'),
      rectangle(0, 0, 900, 90, tone),
      lettering(catalog.name, 38, 32, { size: 28, tone: INK, within: 700 }),
      lettering(String(page + 1), 840, 1152, { size: 22, tone: INK, align: 'middle' }),
      ...cells,
    ].join(''),
  };
};

/** "calzado-dama_0" is the cover of that catalog; its product number names the cover, too. */
export const catalogPicture = (name: string): Drawn | undefined => {
  const [slug = '', page = '0'] = name.split('_');
  // A number that begins with 99 finds the same catalog as the one with 88: "990123" is looked up
  // as "880123".
  const printedId = slug.replace(/^99/, '88').slice(0, 6);
  const catalog = catalogs.find((each) => each.slug === slug || each.productId === printedId);
  // The count of pages includes the cover, so a catalog of 8 pages ends at "_7". A page that is
  // not a number passes both comparisons as false and yields the cover.
  if (!catalog || Number(page) >= catalog.pages) return undefined;
  return Number(page) > 0 ? innerPage(catalog, Number(page)) : cover(catalog);
};

const facades = ['#f3d9cf', '#d5e2ea', '#f4e6bd', '#dbe6d3', '#e6dbe9'];

const tree = (x: number) =>
  rectangle(x - 8, 520, 16, 130, '#8a6547') +
  circle(x, 470, 78, '#6f9d6c') +
  circle(x - 36, 510, 52, '#84b07d') +
  circle(x + 34, 440, 46, '#84b07d');

/**
 * Has room for two models: the second ends at x + 316, just inside the pane's edge at x + 320.
 * Their squares end at 572 and 570, so both seem to stand on the board that begins at 560.
 */
const shopWindow = (x: number, models: Parameters<typeof chosen>[0][]) =>
  [
    rectangle(x, 330, 330, 290, '#3d3a46', 'rx="6"'),
    rectangle(x + 10, 340, 310, 270, '#fdf3df'),
    rectangle(x + 10, 560, 310, 50, '#e4cfae'),
    ...models.map((model, at) =>
      placedProduct(chosen(model), {
        x: x + 18 + at * 148,
        y: at ? 420 : 372,
        size: at ? 150 : 200,
      }),
    ),
    `<path d="M${x + 10} 340 h120 l-100 270 h-20 z" fill="#ffffff" opacity=".25"/>`,
  ].join('');

export const storePicture = (name: string): Drawn | undefined => {
  // Compared as text, so "05" does not find store 5.
  const store = stores.find(({ id }) => String(id) === name);
  if (!store) return undefined;
  const wall = facades[store.id % facades.length] ?? '#f3d9cf';
  // 22 stripes of 42 make 924, the width of the sign above them. Their rounded ends reach down to
  // 327, just short of the windows at 330.
  const stripes = Array.from({ length: 22 }, (_, at) =>
    part(`M${136 + at * 42} 262 h42 v52 q-21 26 -42 0 z`, at % 2 ? '#ffffff' : PINK, {
      light: 'none',
    }),
  ).join('');
  return {
    width: 1200,
    height: 720,
    content: [
      rectangle(0, 0, 1200, 720, '#cfe6f4'),
      ellipse(260, 90, 130, 30, '#ffffff', 'opacity=".8"') +
        ellipse(980, 60, 150, 28, '#ffffff', 'opacity=".8"'),
      rectangle(100, 70, 1000, 580, wall),
      rectangle(80, 50, 1040, 34, darker(wall, 0.16)),
      rectangle(136, 120, 924, 130, '#ffffff', 'rx="10"'),
      lettering('Corvessa', 598, 146, { size: 76, tone: PINK, weight: 17, align: 'middle' }),
      shopWindow(150, [{ drawing: store.id % 2 ? 'dress' : 'jacket' }, { drawing: 'ankleBoot' }]),
      shopWindow(720, [{ drawing: 'blouse' }, { drawing: store.id % 2 ? 'pump' : 'runner' }]),
      rectangle(510, 330, 180, 320, '#3d3a46'),
      rectangle(522, 342, 74, 308, '#a9cfdf') + rectangle(604, 342, 74, 308, '#a9cfdf'),
      line('M588 480 v70 M612 480 v70', '#e9d28e', 7),
      stripes,
      rectangle(0, 650, 1200, 70, '#b9b4b1'),
      rectangle(0, 650, 1200, 12, '#d9d5d2'),
      tree(56),
      tree(1150),
    ].join(''),
  };
};
