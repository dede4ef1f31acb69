import { type Audience, homeBlocks } from '../data/home';
import { stockOf } from '../data/stock';
import type { Routes } from '../sandbox';

const querystring = {
  type: 'object',
  required: ['identifier'],
  properties: { identifier: { enum: ['member', 'customer'] } },
};

export const homeContentRoutes: Routes = (sandbox) => {
  sandbox.server.get<{ Querystring: { identifier: Audience } }>(
    '/v1/api-composer/home',
    { schema: { querystring } },
    (request) => ({ blocks: homeBlocks(request.query.identifier, stockOf(sandbox.world)) }),
  );
};
