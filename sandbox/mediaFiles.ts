import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyReply, FastifyRequest } from 'fastify';

const fileOf = (name: string) => join(__dirname, 'media', name);

/** The product that its video shows. */
const FILMED = '412306';

export const isFilmed = (productId: string) => productId === FILMED;

/** The film of a product that a path of the media service names. */
export const findProductFilm = (path: string): string | undefined =>
  path.endsWith(`/productos/${FILMED}.mp4`) ? 'producto.mp4' : undefined;

/** The film or cover of the app guide that a path of the media service names. */
export const findGuideMedia = (path: string): string | undefined => {
  const name = path.match(/(?:^|\/)guia-app\/([\w-]+\.(?:jpg|mp4))$/)?.[1];
  if (!name?.endsWith('.mp4')) return name && 'conoce-tu-app.webp';
  return existsSync(fileOf(name)) ? name : 'ganancia.mp4';
};

export const sendMedia = (request: FastifyRequest, reply: FastifyReply, name: string) => {
  const content = readFileSync(fileOf(name));
  reply.type(name.endsWith('.mp4') ? 'video/mp4' : 'image/webp').header('accept-ranges', 'bytes');

  // Players of phones ask for a video piece by piece.
  const range = request.headers.range?.match(/^bytes=(\d+)-(\d*)$/);
  if (!range) return reply.send(content);
  const start = Number(range[1]);
  const end = Math.min(Number(range[2] || Infinity), content.length - 1);
  if (start > end) {
    return reply.code(416).header('content-range', `bytes */${content.length}`).send();
  }
  return reply
    .code(206)
    .header('content-range', `bytes ${start}-${end}/${content.length}`)
    .send(content.subarray(start, end + 1));
};
