import type { LandingPage } from '@/domain/content';
import type { SearchClause, SearchRequestFilter, SearchResult, SortOption } from '@/domain/search';
import { DEFAULT_STORE_ID } from '@/domain/store';
import { getProductLandingURL, getProductSlug } from '@/domain/webShopLinks';
import { getSortProductsQuery } from './fetcher';
import { isSuccess, lookUp, readSomething, receive } from './request';
import { type LandingAnswer, readContent, readSearchPage } from './shopContent';

type SearchSort = Pick<SortOption, 'sortBy' | 'sortOrder'>;

export interface ProductSearch {
  query?: string;
  /** The position of the first hit; the backend decides how many follow. */
  from: number;
  type: 'full' | 'autocomplete';
  filters?: SearchRequestFilter;
  sortOption?: SearchSort;
  selectedStore?: number;
  newProducts?: boolean;
  /** Takes the place of the selected store. */
  storeId?: number;
}

/** One page of hits, or the page of the web shop that the text names. */
export const searchProducts = async (search: ProductSearch): Promise<SearchResult> => {
  const { query = '', from, type, filters, sortOption, newProducts } = search;
  const storeId = search.storeId || search.selectedStore;
  const path = [
    `/v1/search/products?q=${encodeURIComponent(query)}&from=${from}&type=${type}`,
    getSortProductsQuery(sortOption),
    storeId ? `&store_id=${storeId}` : '',
    newProducts ? '&novedades=true' : '',
    filters ? `&search_content=${getSearchContent(filters.filter.bool.must)}` : '',
  ].join('');
  return receive(
    {
      method: 'POST',
      path,
      body: filters && lookInStore(filters, storeId || DEFAULT_STORE_ID),
      maySendTwice: true,
      redirect: 'manual',
      failure: 'Failure searching products',
    },
    async (response) =>
      response.ok
        ? readSearchPage(await readSomething(response))
        : readRedirect(response.headers.get('searchtermurl') ?? ''),
    (status) => isSuccess(status) || status === 303,
  );
};

export const getLandingProductPage = async (path: string): Promise<LandingPage | null> => {
  const page = await lookUp<LandingAnswer>({
    path: `/v1/api-composer/lp?path=${encodeURIComponent(path)}`,
    failure: 'Failure getting landing page',
  });
  const content = page && readContent(page);
  const { block_banner, block_products, block_slider, search_link } = content ?? {};
  // What holds nothing is as good as gone.
  return block_banner || block_products || block_slider || search_link ? content : null;
};

const readRedirect = (page: string): SearchResult => {
  if (/^https.*lp\/marcas\//.test(page)) {
    return { landingPage: true, landingPath: getProductLandingURL(page) };
  }
  const productSlug = getProductSlug(page);
  if (productSlug) return { productPage: true, productSlug };
  throw new Error(`Failure searching products: ${page}`);
};

const OFFERS = ['OFERTAS', 'SUPER PRECIO', 'SÚPER PRECIO', 'OUTLET IMPORTADOS'];
const DIVISIONS = ['CALZADO', 'ROPA', 'JOYERIA Y ACCESORIOS'];

const valuesOf = (clause: SearchClause | undefined, field: string): string[] =>
  (clause && 'terms' in clause && clause.terms[`${field}.filter`]) || [];

/** The kind of listing, which the backend tells from what stands first and third among the filters. */
const getSearchContent = ([first, , third]: SearchClause[]): string => {
  if (valuesOf(first, 'offer_flag').some((flag) => OFFERS.includes(flag))) return 'offers';
  if (valuesOf(third, 'division').some((name) => DIVISIONS.includes(name))) return 'category';
  return valuesOf(first, 'catalogs').length > 0 ? 'catalog' : 'default';
};

/** Sizes that are missing are missing in a store: that filter becomes a look at the store's stock. */
const lookInStore = (filters: SearchRequestFilter, storeId: number): SearchRequestFilter => {
  const { must } = filters.filter.bool;
  const refused = must.find((clause) => 'terms' in clause && 'negados.filter' in clause.terms);
  if (!refused) return filters;
  const hasSizesWithoutStock = String(valuesOf(refused, 'negados').includes('Negados'));
  const storeClause: SearchClause = {
    nested: {
      path: 'physical_store_inventory',
      query: {
        bool: {
          must: [
            { term: { 'physical_store_inventory.id': storeId } },
            {
              term: { 'physical_store_inventory.has_sizes_without_stock': hasSizesWithoutStock },
            },
          ],
        },
      },
    },
  };
  const others = must.filter((clause) => clause !== refused);
  return { filter: { bool: { must: [...others, storeClause] } } };
};
