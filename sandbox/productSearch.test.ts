/*
 * Checks the product search through its HTTP route, with the assortment of the sandbox as data.
 * `search` builds the query string and the filter body, sends them with a visitor's token and
 * unpacks hits and total from the answer. The tests cover what text and filters find, prices
 * across two pages, the counts of the facets, the stock of one store and the refusal of unknown
 * filters.
 */
import { products } from './data/products';
import { call, visitorToken } from './testCalls';

interface Hit {
  _id: string;
  _source: Record<string, unknown> & {
    price_member: number;
    physical_store_inventory: { id: string; has_sizes_without_stock: boolean }[];
  };
}

let token: string;
beforeEach(async () => {
  token = await visitorToken();
});

/**
 * Without `must` no body is sent. The query is spread last, so a test can replace `from` or
 * `type`. A refused answer may carry no hits, which is why they are read with `?.` and come out
 * undefined.
 */
const search = async (query: Record<string, string>, must?: object[]) => {
  const body = must && { filter: { bool: { must } } };
  const parameters = new URLSearchParams({ from: '0', type: 'autocomplete', ...query });
  const answer = await call(`POST /v1/search/products?${parameters}`, { token, body });
  const hits: Hit[] = answer.body.hits?.hits;
  return { ...answer, hits, total: answer.body.hits?.total.value };
};

const terms = (field: string, ...values: unknown[]) => ({ terms: { [field]: values } });
const [first] = products;
/**
 * The cases by SKU and barcode need a first product with at least three sizes; otherwise the text
 * searched for would be empty.
 */
const size = first?.sizes[2];

test.each<[Record<string, string>, object[] | undefined, Record<string, unknown>]>([
  [{ q: 'botines' }, undefined, { name: expect.stringMatching(/^Botín/) }],
  [{ q: 'Tenis de niña' }, undefined, { department: 'NIÑA' }],
  [{ q: size?.sku ?? '' }, undefined, { product_id: first?.id }],
  [{ q: size?.barcode ?? '' }, undefined, { product_id: first?.id }],
  [{}, [terms('division.filter', 'ROPA'), terms('color.filter', 'ROJO')], { division: 'ROPA' }],
  [{}, [terms('offer_flag.filter', 'SUPER PRECIO')], { offer_flag: 'Súper precio' }],
  [{}, [{ term: { is_new: true } }], { is_new: true }],
  [{ novedades: 'true' }, undefined, { is_new: true }],
  [
    {},
    [
      terms('division.filter', 'SERVICIOS'),
      terms('subcategory.filter', 'MEMBRESIA DIGITAL'),
      terms('inventory', false),
    ],
    { subcategory: 'MEMBRESIA DIGITAL', inventory: false },
  ],
])('%j with %j finds what it says', async (query, must, expected) => {
  const { hits } = await search(query, must);
  // The loop below would pass without a single check if nothing were found.
  expect(hits.length).toBeGreaterThan(0);
  for (const { _source } of hits) expect(_source).toMatchObject(expected);
});

test('prices are limited and sorted, from one page to the next', async () => {
  const range = [{ range: { price_member: { gte: '300', lte: '499' } } }];
  const pageFrom = async (from: number) => {
    const order = { sort_by: 'price_member', sort_order: 'desc' };
    return (await search({ ...order, from: String(from) }, range)).hits;
  };
  // The second page starts at 18 because that is the size of a page in `productSearch.ts`.
  const hits = [...(await pageFrom(0)), ...(await pageFrom(18))];
  const prices = hits.map(({ _source }) => _source.price_member);
  // 36 different ids mean two full pages without a product on both, so the data must hold at least
  // that many in this price range.
  expect(new Set(hits.map(({ _id }) => _id)).size).toBe(36);
  // Sorting works in place, so a copy is sorted; otherwise the list would be compared with itself.
  expect(prices).toEqual([...prices].sort((a, b) => b - a));
  // As the order is descending, the first price stands for the upper limit of the rest.
  expect(prices[0]).toBeLessThanOrEqual(499);
});

test('the facets count what is found, and offer other values of the same facet', async () => {
  const all = await search({ q: 'botas' });
  const some = await search({ q: 'botas' }, [terms('brand.filter', 'TIRELLE')]);
  expect(some.total).toBeLessThan(all.total);
  const { brand, department } = some.body.aggregations;
  // The brand facet leaves its own filter out and so stays as it was without one.
  expect(brand).toEqual(all.body.aggregations.brand);
  // The departments do obey the brand filter. Their sum equals the total as long as each product
  // found has exactly one department.
  const counted = department.buckets.reduce(
    (sum: number, { doc_count }: { doc_count: number }) => sum + doc_count,
    0,
  );
  expect(counted).toBe(some.total);
});

test('what a store lacks is told by its own stock', async () => {
  const term = (name: string, value: unknown) => ({
    term: { [`physical_store_inventory.${name}`]: value },
  });
  // The value goes out as the text 'true' or 'false', which is what the search compares with.
  const lacking = (value: string) => ({
    nested: {
      path: 'physical_store_inventory',
      query: { bool: { must: [term('id', 5), term('has_sizes_without_stock', value)] } },
    },
  });
  const [refused, complete] = await Promise.all(
    ['true', 'false'].map((value) => search({ store_id: '5' }, [lacking(value)])),
  );
  const inStore = (hits: Hit[] = []) =>
    hits.map(
      ({ _source }) =>
        _source.physical_store_inventory.find(({ id }) => id === '5')?.has_sizes_without_stock,
    );
  // A set with one value proves two things: the hits agree, and there is at least one, since no
  // hits would give an empty set.
  expect(new Set(inStore(refused?.hits))).toEqual(new Set([true]));
  expect(new Set(inStore(complete?.hits))).toEqual(new Set([false]));
});

test('a filter that nobody knows is refused', async () => {
  // The first request has an unknown field in its body, the second an unknown parameter in its
  // address.
  expect((await search({}, [terms('taste.filter', 'SWEET')])).status).toBe(400);
  expect((await search({ order: 'up' })).status).toBe(400);
});
