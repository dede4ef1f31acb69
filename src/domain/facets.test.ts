import { getFacets } from './facets';
import type { Aggregations } from './search';

const values = (...keys: string[]) => ({ buckets: keys.map((key) => ({ key })) });
const fields: Record<string, ReturnType<typeof values>> = {
  brand: values('TIRELLE'),
  catalogs: values('CALZADO'),
  subcategory: values('BOTÍN'),
  price_customer: values('Hasta $299'),
  price_member: values('$300 a $499'),
  material: values(),
  sizes: values('all that exist'),
};
const aggregations: Aggregations = Object.assign(fields, {
  stores: {
    sizes_without_stock_by_store: {
      buckets: [
        {
          key: '5',
          sizes_without_stock: {
            buckets: [
              { key: 0, doc_count: 3 },
              { key: 1, doc_count: 2 },
            ],
          },
        },
      ],
    },
  },
});
const view = {
  isSocia: false,
  clientMode: false,
  storeId: 5,
  sizesInStock: [{ key: '23', doc_count: 1 }],
  withNegados: false,
};
const namesOf = (change: Partial<typeof view>, given = aggregations) =>
  getFacets(given, { ...view, ...change }).map(({ name }) => name);

test.each([
  ['a customer', {}, 'brand catalogs sizes subcategory price_customer'],
  ['a member', { isSocia: true }, 'brand catalogs sizes subcategory price_member'],
  ['her client', { isSocia: true, clientMode: true }, 'brand catalogs sizes subcategory'],
  [
    'a store that lacks sizes',
    { withNegados: true },
    'negados brand catalogs sizes subcategory price_customer',
  ],
  [
    'a store that nothing is known of',
    { withNegados: true, storeId: 7 },
    'brand catalogs sizes subcategory price_customer',
  ],
])('the filters for %s', (_, change, names) => {
  expect(namesOf(change).join(' ')).toBe(names);
});

test('sizes are offered however few filters there are, and by what is in stock', () => {
  expect(namesOf({}, { brand: values('TIRELLE') })).toEqual(['brand', 'sizes']);
  const facets = getFacets(aggregations, { ...view, withNegados: true });
  expect(facets.find(({ name }) => name === 'sizes')?.buckets).toEqual(view.sizesInStock);
  expect(facets[0]?.buckets.map(({ key }) => key)).toEqual(['No negados', 'Negados']);
});
