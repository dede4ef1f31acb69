import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';
import { record } from '../schemas';
import { recordsOf } from '../world';

const linksOf = recordsOf(() => new Map<string, string>());

const pathOf = (link: string) => link.replace(/^https:\/\/[^/]+/, '');

/** Short links: a browser is led on, an app is told where they lead. */
export const shortLinkRoutes: Routes = (sandbox) => {
  const { server } = sandbox;

  server.post<{ Body: { link: string } }>(
    '/links',
    { schema: { body: record({ link: { type: 'string', pattern: '^https://' } }) } },
    (request) => {
      const links = linksOf(sandbox.world);
      const code = (links.size + 1).toString(36).padStart(4, '0');
      links.set(code, request.body.link);
      return { shortLink: `${request.protocol}://${request.host}/links/${code}` };
    },
  );

  server.get<{ Params: { code: string } }>('/links/:code', (request, reply) => {
    const link = linksOf(sandbox.world).get(request.params.code);
    if (!link) throw new Refusal(404, 'No such link');
    const isApp = request.headers.accept?.includes('application/json');
    // The web shop is out of reach here; the app stands at the same paths.
    return isApp ? { link } : reply.redirect(pathOf(link));
  });
};
