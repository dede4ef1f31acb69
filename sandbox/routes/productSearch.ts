import { toSearchHit } from '../data/productAnswers';
import { findProduct, productById, products, slugOf } from '../data/products';
import { stockOf } from '../data/stock';
import { type Clause, type Search, searchProducts } from '../productSearch';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';
import { isNumber } from '../searchText';

const WEB_SHOP = 'https://www.corvessa.example';

const wholeNumber = { type: 'string', pattern: '^\\d+$' };
const amount = { type: 'string', pattern: '^\\d+(\\.\\d+)?$' };

export const sorting = {
  sort_by: { enum: ['price_member', 'price_customer', 'offer_flag.keyword'] },
  sort_order: { enum: ['asc', 'desc'] },
};

const query = record(
  { from: wholeNumber, type: { enum: ['full', 'autocomplete'] } },
  {
    q: { type: 'string' },
    ...sorting,
    store_id: wholeNumber,
    novedades: { const: 'true' },
    search_content: { enum: ['offers', 'category', 'catalog', 'default'] },
  },
);

const fields = [
  ...['material', 'color', 'sizes', 'department', 'catalogs', 'subcategory'],
  ...['category', 'division', 'brand', 'offer_flag'],
];
const listOf = (items: object) => ({ type: 'array', items });
/** A record with a single one of these fields. */
const oneOf = (choices: Record<string, unknown>) => ({
  ...record({}, choices),
  minProperties: 1,
  maxProperties: 1,
});

const range = record({}, { gte: amount, lte: amount });
const clause = oneOf({
  terms: oneOf({
    ...Object.fromEntries(fields.map((field) => [`${field}.filter`, listOf(text)])),
    inventory: listOf({ type: 'boolean' }),
  }),
  range: oneOf({ price_customer: range, price_member: range }),
  term: record({ is_new: { const: true } }),
  nested: record({
    path: { const: 'physical_store_inventory' },
    query: record({
      bool: record({
        must: {
          ...listOf(
            record({
              term: oneOf({
                'physical_store_inventory.id': { type: ['integer', 'string'] },
                'physical_store_inventory.has_sizes_without_stock': { enum: ['true', 'false'] },
              }),
            }),
          ),
          minItems: 2,
          maxItems: 2,
        },
      }),
    }),
  }),
});
/** What a search is narrowed by. */
export const searchFilter = record({ filter: record({ bool: record({ must: listOf(clause) }) }) });

export interface SearchFilter {
  filter: { bool: { must: Clause[] } };
}

interface SearchRequest {
  Querystring: {
    q?: string;
    from: string;
    type: 'full' | 'autocomplete';
    sort_by?: Search['sortBy'];
    sort_order?: 'asc' | 'desc';
    store_id?: string;
    novedades?: 'true';
  };
  Body: SearchFilter;
}

const brands = [...new Set(products.map(({ brand }) => brand))];

/** Some texts name a brand or a single product: the address of its page on the web shop. */
const pageNamedBy = (wanted: string) => {
  if (isNumber(wanted)) {
    const product = findProduct(wanted);
    return product && `${WEB_SHOP}/productos/${product.urlKey}`;
  }
  const brand = brands.find((name) => slugOf(name) === slugOf(wanted));
  return brand && `${WEB_SHOP}/lp/marcas/${slugOf(brand)}`;
};

export const productSearchRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.post<SearchRequest>(
    '/v1/search/products',
    {
      schema: { querystring: query, body: searchFilter },
      preValidation: async (request) => {
        request.body ??= { filter: { bool: { must: [] } } };
      },
    },
    (request, reply) => {
      const { q = '', from, type, sort_by, sort_order, store_id, novedades } = request.query;
      const clauses = request.body.filter.bool.must;
      if (type === 'full' && from === '0' && clauses.length === 0) {
        const page = pageNamedBy(q.trim());
        // No "Location": clients would follow it by themselves and never see this answer.
        if (page) return reply.code(303).header('searchtermurl', page).send({});
      }
      const search: Search = {
        text: q,
        from: Number(from),
        clauses,
        sortBy: sort_by,
        descending: sort_order === 'desc',
        storeId: store_id ? Number(store_id) : undefined,
        onlyNew: novedades === 'true',
      };
      return reply.send(searchProducts(search, stockOf(sandbox.world)));
    },
  );

  server.get<{ Querystring: { product_ids: string } }>(
    '/v1/search/products',
    { schema: { querystring: record({ product_ids: text }) } },
    (request) => {
      const found = request.query.product_ids
        .split(',')
        .flatMap((id) => productById(id.trim()) ?? []);
      const hits = found.map((product) => toSearchHit(product, stockOf(sandbox.world)));
      return { hits: { total: { value: hits.length, relation: 'eq' }, hits } };
    },
  );
};
