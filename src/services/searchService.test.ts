import type { SelectedFilter } from '@/domain/search';
import { getSelectedFiltersForRequest } from '@/domain/searchRequest';
import { getLandingProductPage, type ProductSearch, searchProducts } from './searchService';
import { failNext } from './signInForTests';

/** Searches for real, and tells what was sent. */
const send = async (search: Partial<ProductSearch>, choices?: string[]) => {
  const request = jest.spyOn(globalThis, 'fetch');
  const selected = choices?.map((choice): SelectedFilter => {
    const [filterName = '', key = ''] = choice.split(':');
    return { filterName, key };
  });
  const filters = selected && getSelectedFiltersForRequest(selected);
  await searchProducts({ from: 0, type: 'full', ...search, filters });
  const [url, init] = request.mock.lastCall ?? [];
  request.mockRestore();
  const { searchParams } = new URL(String(url));
  const body = init?.body ? JSON.parse(String(init.body)) : undefined;
  return { query: Object.fromEntries(searchParams), must: body?.filter.bool.must };
};

test('a search without filters sends its text, order and store, and no body', async () => {
  const sortOption = { sortBy: 'price_member', sortOrder: 'desc' } as const;
  const search = { query: 'niña & más', sortOption, selectedStore: 7, newProducts: true };
  expect(await send(search)).toEqual({
    query: {
      q: 'niña & más',
      from: '0',
      type: 'full',
      sort_by: 'price_member',
      sort_order: 'desc',
      store_id: '7',
      novedades: 'true',
    },
    must: undefined,
  });
  expect((await send({ storeId: 12, selectedStore: 7 })).query.store_id).toBe('12');
  expect((await send({ sortOption: { sortOrder: 'asc' } })).query).toMatchObject({
    sort_order: 'asc',
  });
});

test.each([
  [[], 'default'],
  [['offer_flag:OUTLET IMPORTADOS'], 'offers'],
  [['color:ROJO', 'offer_flag:OUTLET IMPORTADOS'], 'default'],
  [['department:DAMA', 'category:TENIS', 'division:CALZADO'], 'category'],
  [['division:CALZADO'], 'default'],
  [['catalogs:CALZADO DAMA'], 'catalog'],
  [['is_new:true'], 'default'],
])('a listing of %j is announced as %s', async (choices, content) => {
  expect((await send({}, choices)).query.search_content).toBe(content);
});

test.each<[string, Partial<ProductSearch>, number, string]>([
  ['Negados', {}, 1, 'true'],
  ['No negados', { selectedStore: 7 }, 7, 'false'],
  ['Negados', { selectedStore: 7, storeId: 12 }, 12, 'true'],
])('%s of %j are looked for in store %i', async (choice, search, store, lacksSizes) => {
  const { must } = await send(search, [`negados:${choice}`, 'price_member:x', 'brand:NORVIA']);
  expect(must).toEqual([
    { terms: { 'brand.filter': ['NORVIA'] } },
    {
      nested: {
        path: 'physical_store_inventory',
        query: {
          bool: {
            must: [
              { term: { 'physical_store_inventory.id': store } },
              { term: { 'physical_store_inventory.has_sizes_without_stock': lacksSizes } },
            ],
          },
        },
      },
    },
  ]);
});

test.each([
  [{ search_link: '' }, undefined],
  [{ search_link: '', block_banner: { image: 'verano.jpg' } }, 'verano.jpg'],
])('of a page with %j nothing is left but %s', async (body, image) => {
  await failNext('/v1/api-composer/lp', { body });
  const page = await getLandingProductPage('/lp/verano');
  expect(page?.block_banner?.image).toBe(image);
});

test('a text that names a brand or a product leads to its page', async () => {
  const search = (query: string) => searchProducts({ query, from: 0, type: 'full' });
  expect(await search('Tirelle')).toEqual({ landingPage: true, landingPath: '/lp/marcas/tirelle' });
  expect(await search('412306')).toEqual({
    productPage: true,
    productSlug: expect.stringMatching(/-412306$/),
  });
});
