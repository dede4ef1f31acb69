import { barcodePicture, labelsPage } from '../barcodes';
import type { Routes } from '../sandbox';

export const barcodeRoutes: Routes = ({ server }) => {
  server.get('/sandbox/barcodes', (_request, reply) => reply.type('text/html').send(labelsPage()));

  server.get<{ Params: { code: string } }>('/sandbox/barcodes/:code', ({ params }, reply) =>
    reply.type('image/svg+xml').send(barcodePicture(params.code)),
  );
};
