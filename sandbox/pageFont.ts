import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Routes } from './sandbox';

const address = '/sandbox/roboto.woff2';

/** The app's own font, for pages that open inside the app. It stands at the head of their styles. */
export const pageFont = `@font-face { font-family: Roboto; font-weight: 100 900; font-display: block; src: url("${address}") format("woff2") }`;

export const pageFontRoutes: Routes = ({ server }) => {
  const file = readFileSync(join(__dirname, '../public/fonts/roboto-latin-v3.woff2'));
  server.get(address, (_request, reply) =>
    reply.type('font/woff2').header('cache-control', 'public, max-age=86400').send(file),
  );
};
