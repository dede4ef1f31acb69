import { toListItem, toProductFull, toRecommendation, toSearchHit } from '../data/productAnswers';
import { findProduct, productById, productBySizeSku } from '../data/products';
import { recommend, substitutesFor, type Wish } from '../data/recommendations';
import { stockOf } from '../data/stock';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, record, text } from '../schemas';
import { spinPage } from '../spinPage';

interface Origin {
  name: string;
  product_id: string;
  size: number | null;
  corrida: string;
}

const wish = record(
  {
    division: text,
    section: text,
    category: text,
    subcategory: text,
    name: text,
    catalogs: { type: 'array', items: text },
    shuffle: { type: 'boolean' },
  },
  { color: text, brand: text },
);

const origin = record({
  name: anyText,
  product_id: anyText,
  size: { type: ['number', 'null'] },
  corrida: anyText,
});

/** One size by its SKU; a product sold in a single size also by its own number. */
const findSize = (id: string) => {
  const product = productById(id);
  const size = product?.sizes[0];
  return (
    productBySizeSku(id) ?? (size && product.sizes.length === 1 ? { product, size } : undefined)
  );
};

export const productRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get<{ Params: { key: string } }>('/v1/products-full/:key', ({ params }) => {
    const product = findProduct(params.key);
    if (!product) throw new Refusal(404, 'Product not found');
    return toProductFull(product);
  });

  server.get<{ Params: { name: string } }>('/spin/productos/:name', ({ params }, reply) => {
    const product = productById(params.name.replace(/\.spin$/, ''));
    if (!product) throw new Refusal(404, 'Product not found');
    return reply.type('text/html').send(spinPage(product));
  });

  server.get<{ Querystring: { ids: string } }>(
    '/v1/product-list',
    { schema: { querystring: record({ ids: text }) } },
    ({ query }) => {
      const found = query.ids.split(',').flatMap((id) => findSize(id) ?? []);
      if (found.length === 0) throw new Refusal(404, 'No product found');
      return found.map(({ product, size }) => toListItem(product, size));
    },
  );

  server.post<{ Body: Wish }>(
    '/v1/search/products/recommendations',
    { schema: { body: wish } },
    ({ body }) => recommend(body, stockOf(sandbox.world)).map(toRecommendation),
  );

  server.post<{ Body: { store_id: string; origin_products: Origin[] } }>(
    '/v1/api-composer/similar-products',
    {
      schema: {
        body: record({
          store_id: { type: 'string', pattern: '^\\d*$' },
          origin_products: { type: 'array', items: origin },
        }),
      },
    },
    ({ body }) => {
      const stock = stockOf(sandbox.world);
      const storeId = body.store_id ? Number(body.store_id) : undefined;
      return body.origin_products.map((wanted) => ({
        origin_product_id: wanted.product_id,
        similar_products: substitutesFor(wanted, stock, storeId).map(
          (product) => toSearchHit(product, stock)._source,
        ),
      }));
    },
  );
};
