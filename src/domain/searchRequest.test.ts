import type { SelectedFilter } from './search';
import {
  areSelectedFiltersEqualsToInSelFilters,
  getLandingFilters,
  getSelectedFiltersForRequest,
  mapFiltersAndSortOptions,
  parseLinkQuery,
} from './searchRequest';

const choice = (filterName: string, key: string, bounds = {}): SelectedFilter => ({
  filterName,
  key,
  ...bounds,
});

test.each<[string, SelectedFilter[], object[]]>([
  ['nothing', [], []],
  [
    'facets, in their own order',
    [
      choice('offer_flag', 'OFERTAS'),
      choice('brand', 'NORVIA'),
      choice('color', 'ROJO'),
      choice('brand', 'TIRELLE'),
      choice('material', 'PIEL'),
    ],
    [
      { terms: { 'material.filter': ['PIEL'] } },
      { terms: { 'color.filter': ['ROJO'] } },
      { terms: { 'brand.filter': ['NORVIA', 'TIRELLE'] } },
      { terms: { 'offer_flag.filter': ['OFERTAS'] } },
    ],
  ],
  [
    'the last price range, with the bounds that it has',
    [
      choice('price_member', 'a', { from: 100, to: 200 }),
      choice('price_member', 'b', { from: 499.9 }),
      choice('price_customer', 'c', { to: 300 }),
    ],
    [{ range: { price_customer: { lte: '300' } } }, { range: { price_member: { gte: '499.9' } } }],
  ],
  [
    'novelty once, and nothing that is no filter',
    [
      choice('is_new', 'true'),
      choice('is_new', 'true'),
      choice('previous_price', '1'),
      choice('price_customer', 'DE 1 A 2'),
    ],
    [{ term: { is_new: true } }],
  ],
])('a search can be asked for %s', (_what, selected, must) => {
  expect(getSelectedFiltersForRequest(selected)).toEqual({ filter: { bool: { must } } });
});

test.each<[string, boolean, string[], string | undefined]>([
  ['/buscar?q=&brand=nike&sort_by=price_customer', false, ['brand NIKE'], 'Precio (bajo a alto)'],
  ['/buscar?brand=nike&sort_by=price_customer', true, ['brand NIKE'], undefined],
  [
    'https://shop.example/buscar?sort_by=price_member&sort_order=desc',
    true,
    [],
    'Precio (alto a bajo)',
  ],
  ['/buscar?sort_by=offer_flag.keyword', true, [], 'Ofertas'],
  [
    '/buscar?negados=false&catalogs=Calzado+Dama&brand',
    false,
    ['catalogs CALZADO DAMA', 'negados Negados'],
    undefined,
  ],
  ['color=rojo&color=azul&price_member=100', true, ['color ROJO', 'color AZUL'], undefined],
])('the link %s is read as a search', (link, isSocia, filters, sort) => {
  const search = mapFiltersAndSortOptions(parseLinkQuery(link), isSocia);
  expect(search.filters.map(({ filterName, key }) => `${filterName} ${key}`)).toEqual(filters);
  expect(search.sortOptions?.label).toBe(sort);
});

test('a landing page goes on with new products, or with what its link names', () => {
  expect(getLandingFilters('/buscar?is_new=true')).toEqual([choice('is_new', 'true')]);
  expect(getLandingFilters('/buscar?category=TENIS')).toEqual([choice('category', 'TENIS')]);
});

test('filters are the same whatever their order, but not those of another facet', () => {
  const [a, b] = [choice('brand', 'NORVIA'), choice('color', 'ROJO')];
  expect(areSelectedFiltersEqualsToInSelFilters([a, b], [b, a])).toBe(true);
  expect(areSelectedFiltersEqualsToInSelFilters([a], [a, b])).toBe(false);
  expect(areSelectedFiltersEqualsToInSelFilters([a], [choice('material', 'NORVIA')])).toBe(false);
});
