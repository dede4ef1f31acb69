import { customizable, isPlanValid, subscriptionOf } from '../catalogSubscriptions';
import { pagesPdf } from '../customCatalogPdf';
import { type Catalog, catalogs } from '../data/catalogs';
import { isoDay } from '../data/days';
import { productById } from '../data/products';
import { callerOf, requireCustomer } from '../guard';
import { originOf } from '../origin';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { anyText, record } from '../schemas';

/** A plan that ends within these days should be renewed. */
const ALERT_DAYS = 7;

const toRecord = ({ productId, name, slug, pages, accordion, lacks }: Catalog, origin: string) => {
  const printed = productById(productId)?.sizes[0];
  return {
    product_id: productId,
    name,
    view_url: `https://www.corvessa.example/catalogos/${slug}/`,
    number_of_pages: pages,
    cover_url: `/catalogos/${slug}_0.jpg`,
    download_url: lacks === 'pdf' ? '' : `${origin}/catalog-files/${productId}.pdf`,
    accordion,
    ...(printed && {
      sku: printed.sku,
      price_member: printed.price.member,
      price_customer: printed.price.customer,
    }),
  };
};

/** They never change, so each is made once. */
const files = new Map<string, Promise<Buffer>>();

const fileOf = ({ productId, name, slug, pages }: Catalog) => {
  const pictures = Array.from({ length: pages }, (_, page) => `catalogos/${slug}_${page}.jpg`);
  const file = files.get(productId) ?? pagesPdf(`Catálogo ${name}`, pictures);
  files.set(productId, file);
  return file;
};

export const catalogRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get('/v1/api-composer/catalogs', (request) =>
    catalogs.map((catalog) => toRecord(catalog, originOf(request))),
  );

  server.get<{ Params: { id: string } }>('/catalog-files/:id.pdf', async ({ params }, reply) => {
    const catalog = catalogs.find(({ productId }) => productId === params.id);
    if (!catalog || catalog.lacks === 'pdf') throw new Refusal(404, 'No such catalog');
    return reply.type('application/pdf').send(await fileOf(catalog));
  });

  /** The app asks for everybody; visitors and whoever never had a subscription have nothing. */
  server.get<{ Querystring: { customer_id: string } }>(
    '/v1/api-composer/subscriptions',
    { schema: { querystring: record({ customer_id: anyText }) } },
    (request) => {
      const { customer_id } = request.query;
      if (callerOf(request).kind === 'visitor' && !customer_id) return {};
      const customer = requireCustomer(request, customer_id);
      const subscription = subscriptionOf(sandbox.world, customer);
      if (!subscription) return {};
      const { endsOn } = subscription;
      return {
        ...(endsOn && {
          subscription_details: {
            end_date: endsOn,
            expired: !isPlanValid(subscription),
            renew_alert: isPlanValid(subscription) && endsOn <= isoDay(ALERT_DAYS),
          },
        }),
        catalogs: customizable(subscription).map(({ catalog, free }) => ({
          ...toRecord(catalog, originOf(request)),
          id: catalog.productId,
          free,
        })),
      };
    },
  );

  /** Which of these can be made from search results, named as the search names them. */
  server.post<{ Body: string[] }>(
    '/v1/catalog',
    { schema: { body: { type: 'array', items: anyText } } },
    ({ body }) =>
      body.flatMap((name) => {
        const catalog = catalogs.find((each) => each.name.toUpperCase() === name.toUpperCase());
        return catalog && !catalog.accordion ? [{ name, catalog_id: catalog.productId }] : [];
      }),
  );
};
