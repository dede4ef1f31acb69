import { productById } from '../data/products';
import { fitProfilesOf, isAccessory, recommendSize } from '../fitAdvice';
import { chartPage, fittingRoomPage } from '../fitAdvicePage';
import { receivedRecordsOf } from '../receivedRecords';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, record, text } from '../schemas';

const TENANT = { const: '1' };
const NO_NAME = 'szb-profile-no-name';

// The service numbers products in its own way.
const toOwnId = (productId: string) => Number(productId) + 5_000_000;
const findByOwnId = (id: string) => {
  const product = productById(Number(id) - 5_000_000);
  if (!product?.listed) throw new Refusal(404, 'Unknown product');
  return product;
};

interface PageQuery {
  mode: 'chart' | 'vfr';
  id: string;
  sid: string;
  sizes?: string;
}

const pageQuery = record(
  { mode: { enum: ['chart', 'vfr'] }, id: text, sid: text, tenantId: TENANT },
  { watchOpeningEvents: anyText, lang: anyText, sizes: anyText },
);

/** An outside service, which knows nothing of the shop's customers. */
export const fitAdviceRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get<{ Querystring: { 'product-id': string } }>(
    '/fit-advice/plugin/feed-product-id',
    { schema: { querystring: record({ sid: text, 'tenant-id': TENANT, 'product-id': text }) } },
    ({ query }) => {
      const product = productById(query['product-id']);
      if (!product?.listed) throw new Refusal(404, 'Unknown product');
      return { id: toOwnId(product.id), accessory: isAccessory(product) };
    },
  );

  server.get<{ Params: { id: string }; Querystring: { sid: string } }>(
    '/fit-advice/api/me/analysis/:id',
    { schema: { querystring: record({ sid: text, tenant: TENANT }) } },
    ({ params, query }) => {
      const product = findByOwnId(params.id);
      const profile = fitProfilesOf(sandbox.world).get(query.sid);
      // Who hasn't been measured is no mistake.
      if (!profile || isAccessory(product)) return { recommendedSize: null, profileName: null };
      return {
        recommendedSize: recommendSize(product, profile),
        profileName: profile.name || NO_NAME,
      };
    },
  );

  server.get<{ Querystring: PageQuery }>(
    '/fit-advice/V4',
    { schema: { querystring: pageQuery } },
    ({ query }, reply) => {
      const product = findByOwnId(query.id);
      const profile = fitProfilesOf(sandbox.world).get(query.sid);
      const sizes = query.sizes?.split(',').filter(Boolean) ?? [];
      const isChart = query.mode === 'chart';
      return reply
        .type('text/html')
        .send(isChart ? chartPage(product) : fittingRoomPage(product, sizes, profile));
    },
  );

  server.post<{ Querystring: PageQuery; Body: string }>(
    '/fit-advice/V4',
    { schema: { querystring: pageQuery } },
    (request, reply) => {
      const answers = new URLSearchParams(request.body);
      fitProfilesOf(sandbox.world).set(request.query.sid, {
        name: answers.get('name')?.trim() ?? '',
        usualSize: answers.get('usualSize') ?? '',
        fit: Number(answers.get('fit')),
      });
      return reply.redirect(request.url, 303);
    },
  );

  /** What the app tells of bags and orders, so that the advice gets better. */
  const listen = (path: string, news: object) =>
    server.post<{ Querystring: { sid: string }; Body: object }>(
      `/fit-advice/plugin/new/${path}`,
      {
        schema: {
          querystring: record({ sid: text }),
          headers: {
            type: 'object',
            required: ['device'],
            properties: { device: { const: 'APP' } },
          },
          body: record({ ...news, tenantId: TENANT }),
        },
      },
      ({ query, body }, reply) => {
        receivedRecordsOf(sandbox.world).fitAdvice.push({ path, sid: query.sid, body });
        return reply.code(204).send();
      },
    );

  listen('cart', { products: { type: 'array', items: record({ permalink: text }), minItems: 1 } });
  listen('ordered', {
    orderId: { type: ['string', 'integer'] },
    items: {
      type: 'array',
      minItems: 1,
      items: record(
        {
          ...{
            permalink: text,
            price: { type: ['number', 'string'] },
            quantity: { type: 'integer' },
          },
          ...{ feedProductId: text, sku: text },
        },
        { size: anyText },
      ),
    },
  });
};
