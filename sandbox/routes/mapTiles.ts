import { mapTile } from '../pictures/mapTile';
import type { Routes } from '../sandbox';
import { record } from '../schemas';

const number = { type: 'string', pattern: '^\\d+$' };

interface Place {
  zoom: string;
  column: string;
  row: string;
}

export const mapTileRoutes: Routes = ({ server }) => {
  server.get<{ Params: Place }>(
    '/map-tiles/:zoom/:column/:row',
    { schema: { params: record({ zoom: number, column: number, row: number }) } },
    ({ params }, reply) =>
      reply
        .type('image/svg+xml')
        .header('cache-control', 'public, max-age=86400')
        .send(mapTile(Number(params.zoom), Number(params.column), Number(params.row))),
  );
};
