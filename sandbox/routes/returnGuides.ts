import { isoDay } from '../data/days';
import { requireCustomer } from '../guard';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';
import { textPdf } from '../textPdf';

/** Bought beforehand, a guide brings one parcel back to the shop. */
const guides: Record<string, object[]> = {
  '100001': [
    { id: 5101, guide_number: '7788450012', status: 'Disponible', expires_on: isoDay(160) },
    { id: 5077, guide_number: '7788449120', status: 'Utilizada', expires_on: isoDay(35) },
  ],
};

/** To fill in and put into the parcel. */
const form = [
  'FORMATO DE DEVOLUCIÓN',
  '',
  ...[
    'Nombre',
    'Número de socia o cliente',
    'Teléfono',
    'Número de pedido',
    'Número de guía',
  ].flatMap((field) => [`${field}:`.padEnd(30) + '_'.repeat(50), '']),
  'ID del producto      Talla      Cantidad      Motivo',
  ...Array.from({ length: 8 }, () => `\n${'_'.repeat(80)}`),
];

export const returnGuideRoutes: Routes = ({ server }) => {
  server.get(
    '/images/formulario-guias-devolucion/formularioDevolucion.pdf',
    async (_request, reply) => reply.type('application/pdf').send(await textPdf([form])),
  );

  server.get<{ Querystring: { customerId: string } }>(
    '/v1/devolution-guide/guides',
    { schema: { querystring: record({ customerId: text }) } },
    (request) => {
      const { number } = requireCustomer(request, request.query.customerId);
      return { guides: guides[number] ?? [] };
    },
  );
};
