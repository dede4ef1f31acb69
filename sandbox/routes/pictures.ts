import { findGuideMedia, findProductFilm, sendMedia } from '../mediaFiles';
import { type PictureFormat, readAddress, renderPicture } from '../pictures/pictures';
import { Refusal } from '../refusals';
import type { Routes } from '../sandbox';

const CACHE_BYTES = 96 * 1024 * 1024;

/** Pictures never change, so all requests for one share its drawing; the oldest make room. */
const cache = new Map<string, Promise<Buffer | undefined>>();
let cachedBytes = 0;

const remember = async (key: string, picture: Promise<Buffer | undefined>) => {
  cache.set(key, picture);
  try {
    cachedBytes += (await picture)?.length ?? 0;
  } catch {
    cache.delete(key);
  }
  for (const [oldest, kept] of cache) {
    if (cachedBytes <= CACHE_BYTES) break;
    cache.delete(oldest);
    cachedBytes -= (await kept)?.length ?? 0;
  }
};

const formatFor = (path: string, accept = ''): PictureFormat => {
  if (accept.includes('image/webp')) return 'webp';
  return path.endsWith('.png') ? 'png' : 'jpeg';
};

export const pictureRoutes: Routes = ({ server }) => {
  server.get<{ Params: { '*': string } }>('/images/*', async (request, reply) => {
    const path = request.params['*'];
    const media = findGuideMedia(path) ?? findProductFilm(path);
    if (media) return sendMedia(request, reply, media);
    const wanted = readAddress(path);
    const format = formatFor(wanted.path, request.headers.accept);
    const key = JSON.stringify([wanted, format]);
    const picture = cache.get(key) ?? renderPicture(wanted, format);
    if (!cache.has(key)) void remember(key, picture);
    const bytes = await picture;
    if (!bytes) throw new Refusal(404, 'No such picture');
    return reply
      .type(`image/${format}`)
      .header('cache-control', 'public, max-age=86400')
      .header('vary', 'Accept')
      .send(bytes);
  });
};
