import { getCatalogPages } from './catalogPages';
import type { CatalogRecord } from './catalogs';
import { getComposedCatalogsList } from './composedCatalogs';

const catalog = (product_id: string, more: Partial<CatalogRecord> = {}): CatalogRecord => ({
  product_id,
  name: product_id,
  view_url: `https://shop.example/Catalogos/${product_id}/`,
  number_of_pages: 2,
  download_url: '',
  ...more,
});

test('catalogs are sorted by what the member may do with them', () => {
  const allCatalogs = [catalog('1'), catalog('2'), catalog('3', { accordion: true })];
  const entry = (id: string | number, free: boolean) => ({ ...catalog(String(id)), id, free });
  const ids = (subscriptionCatalogs?: ReturnType<typeof entry>[]) => {
    const { basic, custom, mini } = getComposedCatalogsList({ subscriptionCatalogs, allCatalogs });
    return [basic, custom, mini].map((list) =>
      list.map(({ product_id, free }) => `${product_id}${free ? ' free' : ''}`),
    );
  };
  expect(ids()).toEqual([['1', '2'], [], ['3']]);
  expect(ids([entry('2', true), entry('3', true), entry(1, true)])).toEqual([
    ['1', '2 free'],
    ['2 free'],
    ['3 free'],
  ]);
});

test('the web shop’s address names the pictures of the pages', () => {
  const uris = getCatalogPages(catalog('dama')).map(({ uri }) => uri.split('/catalogos/')[1]);
  expect(uris).toEqual(['dama_0.jpg', 'dama_1.jpg']);
});
