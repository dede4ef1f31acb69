import { readdirSync, readFileSync } from 'node:fs';
import { extname, join, relative } from 'node:path';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Routes } from './sandbox';

const contentTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** All files of the built app by address; a file's compressed twin ends in ".br". */
const readFolder = (folder: string) =>
  new Map(
    readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map((entry) => {
        const file = join(entry.parentPath, entry.name);
        return [`/${relative(folder, file).replaceAll('\\', '/')}`, readFileSync(file)];
      }),
  );

/** Serves the built app beside the services, when APP_FOLDER names it. */
export const staticAppRoutes: Routes = ({ server }) => {
  if (!process.env.APP_FOLDER) return;
  const files = readFolder(process.env.APP_FOLDER);

  const send = (path: string, request: FastifyRequest, reply: FastifyReply) => {
    const compressed = files.get(`${path}.br`);
    const useCompressed = compressed && /\bbr\b/.test(request.headers['accept-encoding'] ?? '');
    if (useCompressed) reply.header('content-encoding', 'br');
    // The names of these files change with their content.
    const isHashed = /^\/(_expo|assets|fonts)\//.test(path);
    return reply
      .header('cache-control', isHashed ? 'public, max-age=31536000, immutable' : 'no-cache')
      .header('vary', 'accept-encoding')
      .type(contentTypes[extname(path)] ?? 'application/octet-stream')
      .send(useCompressed ? compressed : files.get(path));
  };

  const serviceNames = new Set<string>();
  server.get('/*', (request, reply) => {
    const path = decodeURIComponent(new URL(request.url, 'http://app').pathname);
    if (files.has(path)) return send(path, request, reply);
    const isPage = path === '/' || request.headers.accept?.includes('text/html');
    if (!isPage || serviceNames.has(path.split('/')[1] ?? '')) return reply.callNotFound();
    return send('/index.html', request, reply);
  });
  // What a service answers under is never a page of the app.
  server.addHook('onRoute', ({ url }) => void serviceNames.add(url.split('/')[1] ?? ''));
};
