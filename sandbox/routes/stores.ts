import { toDeliveryEstimate } from '../data/postalCodes';
import { priceListFiles, priceListPages } from '../data/priceLists';
import { stockOf } from '../data/stock';
import { toStore } from '../data/storeAnswers';
import { physicalStores, stores } from '../data/stores';
import { originOf } from '../origin';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record } from '../schemas';
import { textPdf } from '../textPdf';

const zipCode = { type: 'string', pattern: '^\\d{5}$' };

export const storeRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get('/v1/stores', () => stores.map(toStore));
  server.get('/v1/stores/physical', () => physicalStores.map(toStore));

  server.get('/v1/stores/pricing-list', (request) => {
    const origin = originOf(request);
    const filesOf = (storeId: number) =>
      priceListFiles.map(({ name, file }) => ({
        name,
        url: `${origin}/price-lists/${storeId}/${file}`,
      }));
    // Printed lists shout; links to them rely on it.
    return Object.fromEntries(
      physicalStores.map(({ id, name }) => [name.toUpperCase(), filesOf(id)]),
    );
  });

  server.get<{ Params: { store: string; file: string } }>(
    '/price-lists/:store/:file',
    async ({ params }, reply) => {
      const store = physicalStores.find(({ id }) => String(id) === params.store);
      const list = priceListFiles.find(({ file }) => file === params.file);
      if (!store || !list) throw new Refusal(404, 'No such price list');
      const pages = priceListPages(store, list.division, stockOf(sandbox.world));
      return reply.type('application/pdf').send(await textPdf(pages));
    },
  );

  server.get<{ Querystring: { zipcode: string } }>(
    '/v1/estimates',
    { schema: { querystring: record({ zipcode: zipCode }) } },
    ({ query }) => toDeliveryEstimate(query.zipcode),
  );

  server.get('/v1/estimates/default_cdmx', () => ({
    default_message: '2 a 4 días hábiles en CDMX y Zona Metropolitana',
  }));
};
