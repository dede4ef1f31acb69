import type { FastifyRequest } from 'fastify';
import { isMember } from '../customers';
import { productBySizeSku } from '../data/products';
import { stockOf } from '../data/stock';
import { requireCustomer } from '../guard';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';
import {
  type ListedItem,
  newItem,
  type ShoppingList,
  sectionsOf,
  shoppingListsOf,
  summaryOf,
} from '../shoppingLists';

interface OneList {
  Params: { list: string };
}
interface OneItem {
  Params: { list: string; sku: string };
}
interface Changes {
  qty?: number;
  found?: boolean | null;
  added_to_cart?: boolean;
  store_id?: number | null;
}

const listName = { type: 'string', minLength: 1, maxLength: 30 };
const pieces = { type: 'integer', minimum: 1 };

const findItem = ({ items }: ShoppingList, sku: string) => {
  const item = items.find((each) => each.sku === sku);
  if (!item) throw new Refusal(404, 'Item not found');
  return item;
};

/** A size that is in the list already only grows in number. */
const addItem = (list: ShoppingList, { sku, qty }: Pick<ListedItem, 'sku' | 'qty'>) => {
  const known = list.items.find((item) => item.sku === sku);
  if (known) known.qty += qty;
  else list.items.push(newItem(sku, qty));
};

export const shoppingListRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  const ownLists = (request: FastifyRequest) => {
    const { number } = requireCustomer(request);
    return [...shoppingListsOf(sandbox.world).values()].filter(({ owner }) => owner === number);
  };
  const findList = (request: FastifyRequest, id: string | number) => {
    const list = ownLists(request).find((each) => String(each.id) === String(id));
    if (!list) throw new Refusal(404, 'Shopping list not found');
    return list;
  };
  const addList = (owner: string, name: string) => {
    const lists = shoppingListsOf(sandbox.world);
    const id = Math.max(700, ...lists.keys()) + 1;
    const list: ShoppingList = { id, owner, name, store_id: null, items: [] };
    lists.set(id, list);
    return list;
  };

  server.get('/v1/shopping-lists', (request) => ({
    shopping_lists: ownLists(request).map(summaryOf),
  }));

  server.post<{ Body: { customer_id: string; name: string } }>(
    '/v1/shopping-lists',
    { schema: { body: record({ customer_id: text, name: listName }) } },
    (request, reply) => {
      const { number } = requireCustomer(request, request.body.customer_id);
      return reply.code(201).send(summaryOf(addList(number, request.body.name)));
    },
  );

  /** The new list takes the place of those that it is made of. */
  server.post<{ Body: { ids: number[]; name: string } }>(
    '/v1/shopping-lists/merge',
    {
      schema: {
        body: record({
          ids: { type: 'array', items: { type: 'integer' }, minItems: 2, uniqueItems: true },
          name: listName,
        }),
      },
    },
    (request, reply) => {
      const merged = request.body.ids.map((id) => findList(request, id));
      const list = addList(requireCustomer(request).number, request.body.name);
      for (const { id, items } of merged) {
        for (const item of items) addItem(list, item);
        shoppingListsOf(sandbox.world).delete(id);
      }
      return reply.code(201).send(summaryOf(list));
    },
  );

  server.delete<OneList>('/v1/shopping-lists/:list', (request, reply) => {
    shoppingListsOf(sandbox.world).delete(findList(request, request.params.list).id);
    return reply.code(204).send();
  });

  server.get<OneList & { Querystring: { customer_id: string; store_id?: string } }>(
    '/v1/api-composer/shopping-lists/:list',
    {
      schema: {
        querystring: record(
          { customer_id: text },
          { store_id: { type: 'string', pattern: '^\\d+$' } },
        ),
      },
    },
    (request) => {
      const customer = requireCustomer(request, request.query.customer_id);
      const list = findList(request, request.params.list);
      const storeId = request.query.store_id ? Number(request.query.store_id) : undefined;
      if (storeId !== undefined) list.store_id = storeId;
      const items = sectionsOf(list, stockOf(sandbox.world), isMember(customer), storeId);
      return { ...summaryOf(list), items };
    },
  );

  server.post<OneList & { Body: { sku: string; qty: number } }>(
    '/v1/shopping-lists/:list/items',
    { schema: { body: record({ sku: text, qty: pieces }) } },
    (request, reply) => {
      const list = findList(request, request.params.list);
      if (!productBySizeSku(request.body.sku)) throw new Refusal(404, 'Product not found');
      addItem(list, request.body);
      return reply.code(204).send();
    },
  );

  server.patch<OneItem & { Body: Changes }>(
    '/v1/shopping-lists/:list/items/:sku',
    {
      schema: {
        body: record(
          {},
          {
            qty: pieces,
            found: { type: ['boolean', 'null'] },
            added_to_cart: { type: 'boolean' },
            store_id: { type: ['integer', 'null'] },
          },
        ),
      },
    },
    (request, reply) => {
      const list = findList(request, request.params.list);
      const item = findItem(list, request.params.sku);
      const { found, store_id, ...changes } = request.body;
      if (found !== undefined) {
        if (!store_id) throw new Refusal(400, 'An item is looked for in a store');
        item.found.set(store_id, found);
      }
      if (store_id) list.store_id = store_id;
      Object.assign(item, changes);
      return reply.code(204).send();
    },
  );

  server.delete<OneItem>('/v1/shopping-lists/:list/items/:sku', (request, reply) => {
    const list = findList(request, request.params.list);
    list.items.splice(list.items.indexOf(findItem(list, request.params.sku)), 1);
    return reply.code(204).send();
  });
};
