import {
  isSameFilter,
  relevanceSortOption,
  type SearchClause,
  type SearchRequestFilter,
  type SelectedFilter,
  type SortOption,
} from './search';

/** The facets that a link to a search may name. */
const AggregationsKeys = [
  'brand',
  'catalogs',
  'subcategory',
  'color',
  'department',
  'material',
  'price_customer',
  'price_member',
  'previous_price',
  'sizes',
  'offer_flag',
  'category',
  'division',
];

/** Narrows a listing to new products. It belongs to the listing, not to the filters that people see. */
export const newProductsFilter: SelectedFilter = { key: 'true', filterName: 'is_new' };

export const sortValueOptions = (isSocia: boolean): SortOption[] => {
  const sortBy = isSocia ? 'price_member' : 'price_customer';
  return [
    relevanceSortOption,
    { label: 'Precio (bajo a alto)', id: 1, sortBy, sortOrder: 'asc' },
    { label: 'Precio (alto a bajo)', id: 2, sortBy, sortOrder: 'desc' },
    { label: 'Ofertas', id: 3, sortBy: 'offer_flag.keyword', sortOrder: 'desc' },
  ];
};

const filterLabels: Record<string, string | undefined> = {
  material: 'Material',
  color: 'Color',
  sizes: 'Talla',
  department: 'Departamento',
  catalogs: 'Catalogos',
  price_customer: 'Precio',
  price_member: 'Precio',
  subcategory: 'Sub Categoria',
  brand: 'Marca',
  offer_flag: 'OFERTAS',
  negados: 'Negados',
};

export const getTranslatedFilter = (filterName: string): string =>
  filterLabels[filterName] ?? 'Sin Categoria';

export const areSelectedFiltersEqualsToInSelFilters = (
  applied: SelectedFilter[],
  pending: SelectedFilter[],
): boolean =>
  applied.length === pending.length &&
  pending.every((filter) => applied.some((each) => isSameFilter(each, filter)));

type ToClauses = (filters: SelectedFilter[], filterName: string) => SearchClause[];

const terms: ToClauses = (filters, filterName) => [
  { terms: { [`${filterName}.filter`]: filters.map(({ key }) => key) } },
];

/** The last choice counts. One without bounds restricts nothing. */
const priceRange: ToClauses = (filters, filterName) => {
  const { from, to } = filters.at(-1) ?? {};
  if (from === undefined && to === undefined) return [];
  const gte = from === undefined ? {} : { gte: String(from) };
  const lte = to === undefined ? {} : { lte: String(to) };
  return [{ range: { [filterName]: { ...gte, ...lte } } }];
};

// In this order: where a clause stands tells the backend's search what kind of listing it is.
const clauseBuilders: [filterName: string, toClauses: ToClauses][] = [
  ['material', terms],
  ['color', terms],
  ['sizes', terms],
  ['department', terms],
  ['catalogs', terms],
  ['price_customer', priceRange],
  ['subcategory', terms],
  ['category', terms],
  ['division', terms],
  ['brand', terms],
  ['offer_flag', terms],
  ['negados', terms],
  ['price_member', priceRange],
  ['is_new', () => [{ term: { is_new: true } }]],
];

/** The filter body of a search. Choices of other kinds add nothing. */
export const getSelectedFiltersForRequest = (selected: SelectedFilter[]): SearchRequestFilter => ({
  filter: {
    bool: {
      must: clauseBuilders.flatMap(([filterName, toClauses]) => {
        const filters = selected.filter((filter) => filter.filterName === filterName);
        return filters.length > 0 ? toClauses(filters, filterName) : [];
      }),
    },
  },
});

type LinkQuery = Record<string, string | string[] | null | undefined>;

/**
 * The filters and the order that a link asks for. Prices in a link name no bounds, and a facet
 * without a value none of its values: neither restricts anything.
 */
export const mapFiltersAndSortOptions = (
  query: LinkQuery,
  isSocia: boolean,
): { filters: SelectedFilter[]; sortOptions?: SortOption } => {
  const valuesOf = (name: string) => [query[name] ?? []].flat().filter(Boolean);
  const filters = Object.keys(query).flatMap((filterName): SelectedFilter[] => {
    if (filterName === 'negados') return [{ key: 'Negados', filterName }];
    if (!AggregationsKeys.includes(filterName) || filterName.includes('price')) return [];
    return valuesOf(filterName).map((value) => ({ key: value.toUpperCase(), filterName }));
  });
  const [sortBy] = valuesOf('sort_by');
  const [sortOrder] = valuesOf('sort_order');
  const options = sortValueOptions(isSocia).filter((option) => sortBy && option.sortBy === sortBy);
  return {
    filters,
    sortOptions: options.find((option) => option.sortOrder === sortOrder) ?? options[0],
  };
};

/** What a link says after its last "?", its names in alphabetical order. */
export const parseLinkQuery = (link: string): LinkQuery => {
  const query = new URLSearchParams(link.slice(link.lastIndexOf('?') + 1));
  const names = [...new Set(query.keys())].sort();
  return Object.fromEntries(names.map((name) => [name, query.getAll(name)]));
};

/** The filters of the search that continues a landing page. */
export const getLandingFilters = (searchLink: string): SelectedFilter[] => {
  const query = parseLinkQuery(searchLink);
  return 'is_new' in query ? [newProductsFilter] : mapFiltersAndSortOptions(query, false).filters;
};
