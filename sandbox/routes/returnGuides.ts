import { isoDay } from '../data/days';
import { requireCustomer } from '../guard';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';

/** Bought beforehand, a guide brings one parcel back to the shop. */
const guides: Record<string, object[]> = {
  '100001': [
    { id: 5101, guide_number: '7788450012', status: 'Disponible', expires_on: isoDay(160) },
    { id: 5077, guide_number: '7788449120', status: 'Utilizada', expires_on: isoDay(35) },
  ],
};

export const returnGuideRoutes: Routes = ({ server }) => {
  server.get<{ Querystring: { customerId: string } }>(
    '/v1/devolution-guide/guides',
    { schema: { querystring: record({ customerId: text }) } },
    (request) => {
      const { number } = requireCustomer(request, request.query.customerId);
      return { guides: guides[number] ?? [] };
    },
  );
};
