import { landingPageAt } from '../data/landingPages';
import { menu } from '../data/menu';
import { stockOf } from '../data/stock';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record, text } from '../schemas';

/** The category menu and the landing pages. */
export const shopContentRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.get<{ Querystring: { limit: string } }>(
    '/v1/search/menu',
    { schema: { querystring: record({ limit: { type: 'string', pattern: '^\\d+$' } }) } },
    (request) => menu.slice(0, Number(request.query.limit)),
  );

  server.get<{ Querystring: { path: string } }>(
    '/v1/api-composer/lp',
    { schema: { querystring: record({ path: text }) } },
    (request) => {
      const page = landingPageAt(request.query.path, stockOf(sandbox.world));
      if (!page) throw new Refusal(404, 'Landing page not found');
      return page;
    },
  );
};
