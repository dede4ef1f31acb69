/*
 * Turns the address of a picture into an encoded image. `readAddress` splits the address into a
 * path and the wishes for width, height and border; `renderPicture` passes the path to `draw`,
 * which picks a drawing function by its first folder, then has `toSvg` wrap the drawing at its
 * final size and lets sharp encode it. A path without a drawing gives undefined before sharp is
 * touched.
 */
import sharp from 'sharp';
import { lookUp } from '../data/lookUp';
import { productById } from '../data/products';
import { contentPicture } from './campaignPictures';
import { fixedPicture } from './fixedPictures';
import { catalogPicture, storePicture } from './printedPictures';
import { cutOutPicture, type Drawn, productPicture } from './productPicture';

/** Which part of the picture service draws what lies under a path's first folder. */
const rooms: Record<string, (name: string) => Drawn | undefined> = {
  productos: productPicture,
  siluetas: cutOutPicture,
  // The catalog goes first; a name that fits no catalog, or a page beyond its end, falls through
  // to the product.
  article: (name) => catalogPicture(name) ?? productPicture(name),
  catalogos: catalogPicture,
  contenido: contentPicture,
  tiendas: storePicture,
  static: fixedPicture,
};

/**
 * The ending is tested too, because a file name such as "ab_1.png" has the same shape as "w_600".
 */
const isTransformation = (segment: string) =>
  /^(\w{1,3}_[\w.:-]+)(,\w{1,3}_[\w.:-]+)*$/.test(segment) && !/\.(jpe?g|png|webp)$/i.test(segment);

interface PictureRequest {
  path: string;
  width?: number;
  height?: number;
  /** A white frame, this wide. */
  border?: number;
}

const numberIn = (transformations: string[], key: string) => {
  // "w_600" gives 600, while "w_auto" is NaN and "w_0" is 0, and both count as not asked for.
  const value = transformations.find((each) => each.startsWith(`${key}_`))?.slice(key.length + 1);
  return value ? Math.round(Number.parseFloat(value)) || undefined : undefined;
};

/** Reads "f_auto,q_auto:eco,w_600/image/upload/v1684864518/static/content/a.png" and the like. */
export const readAddress = (address: string): PictureRequest => {
  const segments = address.split('/').filter(Boolean);
  const first = segments.findIndex((segment) => !isTransformation(segment));
  const transformations = segments.slice(0, Math.max(first, 0)).join(',').split(',');
  const path = segments
    .slice(Math.max(first, 0))
    .join('/')
    .replace(/^(image|video)\/upload\//, '')
    .replace(/^v\d+\//, '');
  return {
    path,
    width: numberIn(transformations, 'w'),
    height: numberIn(transformations, 'h'),
    border: numberIn(transformations, 'bo'),
  };
};

const draw = (path: string): Drawn | undefined => {
  const [room = '', ...rest] = path.replace(/\.(jpe?g|png|webp)$/i, '').split('/');
  const name = rest.join('/');
  // Catalogs and their digital editions are products whose picture is the cover.
  const isCatalog =
    room === 'productos' && productById(name.split('_')[0] ?? '')?.drawing === 'paper';
  // Products count their pictures from 1 but catalogs their pages from 0, so "_1" is dropped to
  // reach the cover.
  return (
    (isCatalog ? catalogPicture(name.replace(/_1$/, '')) : undefined) ?? lookUp(rooms, room)?.(name)
  );
};

const LARGEST = 2000;

/** The drawing at the width asked for; with a height as well a piece of that size is cut out of it. */
const toSvg = (drawn: Drawn, request: PictureRequest) => {
  const { width = drawn.original ?? drawn.width, height, border } = request;
  const cutWidth = height ? Math.min(width, drawn.width) : width;
  // A square of 1000 asked for at 600 by 300 has the shape 2 and loses strips above and below;
  // with the width alone it stays square at 600 by 600.
  const shape = height ? cutWidth / Math.min(height, drawn.height) : drawn.width / drawn.height;
  const pixels = Math.max(1, Math.min(cutWidth, LARGEST));
  // Half of a stroke falls outside the canvas, hence the doubled width.
  const frame = border
    ? `<rect width="${drawn.width}" height="${drawn.height}" fill="none" stroke="#ffffff" stroke-width="${border * 2}"/>`
    : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${pixels}" height="${Math.round(pixels / shape)}" viewBox="0 0 ${drawn.width} ${drawn.height}" preserveAspectRatio="xMidYMid slice">${drawn.content}${frame}</svg>`;
};

export type PictureFormat = 'webp' | 'png' | 'jpeg';

/** Nothing for a path that names no picture. */
export const renderPicture = async (request: PictureRequest, format: PictureFormat) => {
  const drawn = draw(request.path);
  if (!drawn) return undefined;
  const picture = sharp(Buffer.from(toSvg(drawn, request)));
  if (format === 'webp') return picture.webp({ quality: 84, effort: 1 }).toBuffer();
  if (format === 'png') return picture.png({ compressionLevel: 6 }).toBuffer();
  // JPEG has no transparency, so cut-outs need a ground here.
  return picture.flatten({ background: '#ffffff' }).jpeg({ quality: 86 }).toBuffer();
};
