import type { ServerResponse } from 'node:http';
import type { Routes } from '../sandbox';
import { anyText, record } from '../schemas';

/** Push messages for the browser: what is posted here reaches every open page at once. */
export const pushRoutes: Routes = ({ server }) => {
  const pages = new Set<ServerResponse>();

  server.get('/sandbox/push/stream', (request, reply) => {
    reply.hijack();
    const page = reply.raw;
    page.writeHead(200, {
      'access-control-allow-origin': '*',
      'cache-control': 'no-cache',
      'content-type': 'text/event-stream',
    });
    // The first line tells the page at once that it is connected.
    page.write(':\n\n');
    pages.add(page);
    request.raw.on('close', () => pages.delete(page));
  });

  server.post(
    '/sandbox/push',
    { schema: { body: record({}, { title: anyText, body: anyText, data: { type: 'object' } }) } },
    (request) => {
      for (const page of pages) page.write(`data: ${JSON.stringify(request.body)}\n\n`);
      return { pages: pages.size };
    },
  );

  server.addHook('preClose', async () => {
    for (const page of pages) page.end();
  });
};
