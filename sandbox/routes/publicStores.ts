import { openOrder, placeOrder, setLine } from '../clientOrders';
import { contactsOf } from '../contacts';
import type { Customer } from '../customerRecord';
import { customersOf } from '../customers';
import { productBySizeSku, products } from '../data/products';
import { stockOf } from '../data/stock';
import { ONLINE_STORE_ID } from '../data/stores';
import { marginsOf } from '../earningsMargins';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, record, text } from '../schemas';
import { clientPriceOf } from '../sellingPrices';
import { type StoreProduct, webStorePage } from '../webStorePage';
import { findWebStore, type WebStore } from '../webStores';
import type { World } from '../world';

interface OneStore {
  Params: { store: string };
}
interface Bag {
  first_name: string;
  last_name: string;
  phone: string;
  notes: string;
  items: { sku: string; qty: number }[];
}

const SHOWN = 24;

const bag = record({
  ...{ first_name: text, last_name: text, notes: anyText },
  phone: { type: 'string', pattern: '^\\d{10}$' },
  items: {
    type: 'array',
    minItems: 1,
    items: record({ sku: text, qty: { type: 'integer', minimum: 1 } }),
  },
});

/** What her clients can choose from: a few products of every kind, in the sizes that are there. */
const offerOf = (world: World, store: WebStore, owner: Customer): StoreProduct[] => {
  const stock = stockOf(world);
  const margins = marginsOf(world, owner);
  const places = [
    ...(store.display_inventory_darkstore ? [ONLINE_STORE_ID] : []),
    ...(store.display_inventory_favorite_store ? [Number(owner.favoriteStoreId)] : []),
  ];
  const offered = products.filter((product) => product.listed && stock.isIn(product, places));
  return offered
    .filter((_, at) => at % Math.ceil(offered.length / SHOWN) === 0)
    .map((product) => ({
      product,
      sizes: product.sizes
        .filter((size) => places.some((place) => stock.left(product, size, place) > 0))
        .map(({ sku, label, price }) => ({ sku, label, price: clientPriceOf(price, margins) })),
    }));
};

const findContact = (world: World, owner: string, person: Bag) => {
  const contacts = contactsOf(world);
  const known = [...contacts.values()].find(
    (contact) => contact.owner === owner && contact.phone === person.phone,
  );
  if (known) return known;
  const { first_name, last_name, phone } = person;
  const contact_id = Math.max(0, ...contacts.keys()) + 1;
  const contact = { contact_id, owner, first_name, last_name, phone, email: '', addresses: [] };
  contacts.set(contact_id, contact);
  return contact;
};

/** The members' web stores as their clients see them, outside of the app. */
export const publicStoreRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  const findStore = (name: string) => {
    const store = findWebStore(sandbox.world, name);
    const owner = store && customersOf(sandbox.world).get(store.owner);
    if (!owner || owner.state === 'deleted') throw new Refusal(404, 'Esta tienda no existe');
    return { store, owner };
  };

  server.get<OneStore>('/tienda/:store', ({ params }, reply) => {
    const { store, owner } = findStore(params.store);
    const page = webStorePage(store, owner, offerOf(sandbox.world, store, owner));
    return reply.type('text/html; charset=utf-8').send(page);
  });

  /** A client sends her bag, and the member finds it among her orders. */
  server.post<OneStore & { Body: Bag }>(
    '/tienda/:store/pedidos',
    { schema: { body: bag } },
    ({ params, body }, reply) => {
      const { owner } = findStore(params.store);
      const margins = marginsOf(sandbox.world, owner);
      const lines = body.items.map(({ sku, qty }) => {
        const price = productBySizeSku(sku)?.size.price;
        if (!price) throw new Refusal(404, 'There is no such size');
        return { sku, qty, base_price: price.member, customer_price: price.customer };
      });
      const order = openOrder(sandbox.world, owner);
      for (const line of lines) setLine(order, margins, line);
      const contact = findContact(sandbox.world, owner.number, body);
      placeOrder(order, { type: 'cash', contact, notes: body.notes });
      return reply.code(201).send({ order_id: order.order_id });
    },
  );
};
