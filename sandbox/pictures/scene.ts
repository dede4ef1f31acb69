import type { Model } from '../data/campaigns';
import type { Product } from '../data/productRecord';
import { products } from '../data/products';
import { hashOf } from '../data/random';
import { group } from './paint';
import { type Drawn, drawProduct } from './productPicture';

/** A product for a picture, the same one every time. */
export const chosen = ({ drawing, department, color }: Model): Product | undefined => {
  const fitting = products.filter(
    (product) => product.drawing === drawing && (!department || product.department === department),
  );
  return (
    fitting.find((product) => product.color.name === color) ??
    fitting[hashOf(drawing) % fitting.length]
  );
};

/** Drawings bring definitions of their own, whose names must differ within one picture. */
const withOwnNames = (content: string, name: string) =>
  content.replaceAll('url(#', `url(#${name}`).replaceAll(' id="', ` id="${name}`);

interface Place {
  x: number;
  y: number;
  size: number;
  turn?: number;
}

/** Puts a drawing into a square of this size at this place. */
export const placed = ({ width, height, content }: Drawn, { x, y, size, turn = 0 }: Place) => {
  const scale = size / Math.max(width, height);
  const left = x + (size - width * scale) / 2;
  const top = y + (size - height * scale) / 2;
  const name = `at${Math.round(x)}x${Math.round(y)}`;
  return group(
    `translate(${left} ${top}) scale(${scale}) rotate(${turn} ${width / 2} ${height / 2})`,
    withOwnNames(content, name),
  );
};

export const placedProduct = (product: Product | undefined, place: Place) =>
  product ? placed(drawProduct(product), place) : '';
