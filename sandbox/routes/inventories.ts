import { toArrivalDates, toInventory, toLocations } from '../data/productAnswers';
import { productById } from '../data/products';
import { stockOf } from '../data/stock';
import { kilometresTo, ONLINE_STORE_ID, physicalStores, stores } from '../data/stores';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';

const flag = { enum: ['true', 'false'] };
const storeIds = { type: 'string', pattern: '^\\d+(,\\d+)*$' };
const number = { type: 'string', pattern: '^-?\\d+(\\.\\d+)?$' };

const inventoryQuery = record(
  { product_id: text },
  {
    store: storeIds,
    // Once with commas, or repeated.
    stores: { anyOf: [storeIds, { type: 'array', items: storeIds }] },
    realtime: flag,
  },
);

interface InventoryQuery {
  product_id: string;
  store?: string;
  stores?: string | string[];
}

interface NearbyQuery {
  product_id: string;
  size: string;
  lat: string;
  lon: string;
  radius: string;
  click_and_collect?: string;
}

const nearbyQuery = record(
  { product_id: text, size: text, lat: number, lon: number, radius: number, realtime: flag },
  { click_and_collect: flag },
);

const existingProduct = (id: string | number) => {
  const product = productById(id);
  if (!product) throw new Refusal(404, 'Product not found');
  return product;
};

const existingStores = (ids: string[]) =>
  ids
    .flatMap((list) => list.split(','))
    .map(Number)
    .filter((id) => stores.some((store) => store.id === id));

export const inventoryRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get<{ Querystring: InventoryQuery }>(
    '/v1/inventories',
    { schema: { querystring: inventoryQuery } },
    ({ query }) => {
      const asked = existingStores([query.store ?? [], query.stores ?? []].flat());
      const product = existingProduct(query.product_id);
      const inventory = toInventory(product, asked, stockOf(sandbox.world));
      if (!inventory) throw new Refusal(404, 'The product has never been in stock');
      return inventory;
    },
  );

  server.get<{ Params: { id: string } }>('/v1/inventories/:id/arrival-date', ({ params }) =>
    toArrivalDates(existingProduct(params.id), stockOf(sandbox.world)),
  );

  server.get<{ Querystring: NearbyQuery }>(
    '/v1/api-composer/nearby-stores/inventories',
    { schema: { querystring: nearbyQuery } },
    ({ query }) => {
      const product = existingProduct(query.product_id);
      const size = product.sizes.find(({ code }) => Number(code) === Number(query.size));
      if (!size || product.supply === 'coming') throw new Refusal(404, 'No stock of this size');
      const stock = stockOf(sandbox.world);
      const offered = query.click_and_collect === 'true' ? physicalStores : stores;
      return {
        sku: size.sku,
        size_label: size.label,
        store_inventories: offered
          .map((store) => {
            const quantity = stock.left(product, size, store.id);
            const distance = kilometresTo(store, Number(query.lat), Number(query.lon));
            return {
              store_id: store.id,
              store_name: store.name,
              quantity,
              distance: Math.round(distance * 10) / 10,
              is_available: quantity > 0,
            };
          })
          .filter(({ distance }) => distance <= Number(query.radius))
          .sort((a, b) => a.distance - b.distance),
      };
    },
  );

  server.post<{ Body: { store_id: number; products: { product_id: number }[] } }>(
    '/v1/api-composer/product-locations',
    {
      schema: {
        body: record({
          store_id: { type: 'integer' },
          products: { type: 'array', items: record({ product_id: { type: 'integer' } }) },
        }),
      },
    },
    ({ body: { store_id, products } }) => {
      const stock = stockOf(sandbox.world);
      return [...new Set(products.map(({ product_id }) => product_id))].flatMap((id) => {
        const product = productById(id);
        // What is only delivered, or sold out here, lies on no shelf.
        const isHere = store_id !== ONLINE_STORE_ID && product && stock.isIn(product, [store_id]);
        return isHere ? toLocations(product, store_id) : [];
      });
    },
  );
};
