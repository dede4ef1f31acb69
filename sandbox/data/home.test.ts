import { readAddress, renderPicture } from '../pictures/pictures';
import { World } from '../world';
import { type Audience, homeBlocks } from './home';
import { landingPageAt } from './landingPages';
import { type MenuItem, menu } from './menu';
import { facetsOf } from './productAnswers';
import { products } from './products';
import { stockOf } from './stock';

const stock = stockOf(new World());

const textsUnder = (keys: string[], content: unknown): string[] => {
  const found = new Set<string>();
  JSON.stringify(content, (key, value) => {
    if (keys.includes(key) && typeof value === 'string') found.add(value);
    return value;
  });
  return [...found];
};

/** Whether a link of the shop shows goods: those of its landing page or of its search. */
const findsGoods = (link: string) => {
  if (link.includes('/lp/')) return landingPageAt(link, stock) !== undefined;
  const filters = [...new URL(link, 'https://shop.example').searchParams];
  return products.some((product) => {
    const facets: Record<string, string[]> = facetsOf(product);
    return filters.every(([name, value]) =>
      (facets[name] ?? [value]).some((each) => each.toUpperCase() === value.toUpperCase()),
    );
  });
};

const linksIn = (items: MenuItem[]): string[] =>
  items.flatMap(({ url, items: inner = [] }) => [url, ...linksIn(inner)]);

it.each<Audience>(['member', 'customer'])(
  'gives a %s pictures that exist and links with goods',
  async (audience) => {
    const blocks = homeBlocks(audience, stock);
    const pictures = textsUnder(['image', 'mobile_image'], blocks);
    const drawn = await Promise.all(
      pictures.map((path) => renderPicture(readAddress(`w_20${path}`), 'jpeg')),
    );
    expect(pictures.filter((_, at) => !drawn[at])).toEqual([]);

    const links = textsUnder(['link'], blocks).filter((link) => /\/buscar|\/lp\//.test(link));
    expect(links.length).toBeGreaterThan(8);
    expect(links.filter((link) => !findsGoods(link))).toEqual([]);
  },
);

it('has goods behind every entry of the menu', () => {
  expect(linksIn(menu).filter((link) => !findsGoods(link))).toEqual([]);
});
