/*
 * Draws a product as SVG from its record, in one of several views. `viewOf` looks for the
 * product's drawing among footwear, then clothing, and leaves the rest to accessories; each family
 * has its own canvas and its own meaning for the view number. `drawProduct` adds the definitions
 * once, around the finished view, so that repeated pieces such as the two shoes of a pair share
 * them. `productPicture` lays the result on white, while `cutOutPicture` takes the bare shoe and
 * keeps the ground transparent.
 */
import type { Drawing } from '../data/productKinds';
import type { Product } from '../data/productRecord';
import { productById } from '../data/products';
import { accessories } from './accessories';
import { clothing } from './clothing';
import { footwear, GROUND } from './footwear';
import type { Look } from './leather';
import { shineOf, textureOf, withDefinitions } from './materials';
import { darker, ellipse, groundShadow, group } from './paint';

/** A drawing without its canvas, in units of its own. */
export interface Drawn {
  /**
   * Width and height span the coordinate system of `content`, not pixels; whoever places or
   * renders the drawing scales it.
   */
  width: number;
  height: number;
  /** How wide it comes when nobody asks for a width, if not as wide as it is drawn. */
  original?: number;
  content: string;
}

/**
 * Gathers what the drawing functions need to know of a product; `isBack` asks for the side seen
 * from behind.
 */
const lookOf = ({ color, material, design }: Product, isBack = false): Look => ({
  tone: color.hex,
  texture: textureOf(material),
  shine: shineOf(material),
  design,
  isBack,
});

/** Children's shoes are short for their height. */
const CHILDS_HEIGHT = 1.14;

/**
 * Besides testing for an own key, it narrows the name, so that the table can be indexed without a
 * cast.
 */
const isIn = <Key extends string>(table: Record<Key, unknown>, name: string): name is Key =>
  Object.hasOwn(table, name);

/**
 * Stretches children's shoes upwards while the sole stays where it is: y becomes 1.14 y - 0.14
 * GROUND, which leaves GROUND itself in place and lifts a point 100 above it to 114.
 */
const shoe = (product: Product) => {
  const { drawing, department } = product;
  if (!isIn(footwear, drawing)) return '';
  const isChilds = department === 'NIÑA' || department === 'NIÑO';
  const height = isChilds ? CHILDS_HEIGHT : 1;
  return group(
    `matrix(1 0 0 ${height} 0 ${GROUND * (1 - height)})`,
    footwear[drawing](lookOf(product)),
  );
};

const SHOE = 1000;
const groundOf = ({ drawing }: Product) => (drawing === 'longBoot' ? 944 : GROUND);

/** How far a shoe moves up to stand in the middle of its picture. */
const lifts: Partial<Record<Drawing, number>> = {
  longBoot: 0,
  highTop: -21,
  ankleBoot: -40,
  pump: 30,
  heeledSandal: 16,
  flatSandal: 98,
  oxford: 77,
  loafer: 86,
  ballerina: 121,
};
/**
 * Drawings without an entry of their own move up by 34.
 */
const lift = ({ drawing }: Product) => lifts[drawing] ?? 34;

const oneShoe = (product: Product) =>
  group(
    `translate(0 -${lift(product)})`,
    groundShadow(500, groundOf(product), 480, 44) + shoe(product),
  );

/**
 * The first shoe lies further right and 130 higher; the second is drawn after it and so stands in
 * front. The shadow belongs to each single shoe and is scaled along with it.
 */
const pair = (product: Product) => {
  const ground = groundOf(product);
  const single = groundShadow(500, ground, 470, 42) + shoe(product);
  return (
    group(`translate(190 ${60 - lift(product)}) scale(.8)`, single) +
    group(`translate(10 ${190 - lift(product)}) scale(.8)`, single)
  );
};

const mirrored = (content: string) => group(`matrix(-1 0 0 1 ${SHOE} 0)`, content);

/**
 * `x` and `y` are shares of the canvas and name the point that moves to the upper left corner. At
 * 2.1 times the size about 48% of each side stays visible: on a canvas of 1000, 0.03 and 0.3 show
 * 30 to 506 across and 300 to 776 down.
 */
const closeUp = (content: string, width: number, height: number, x: number, y: number) =>
  group(`scale(2.1) translate(${-x * width} ${-y * height})`, content);

/**
 * Views other than 2, 3 and 4 give the single shoe, so a number too high still has a picture.
 */
const shoeView = (product: Product, view: number) => {
  if (view === 2) return pair(product);
  if (view === 3) return mirrored(oneShoe(product));
  return view === 4
    ? closeUp(oneShoe(product), SHOE, SHOE, 0.03, product.drawing === 'longBoot' ? 0.52 : 0.3)
    : oneShoe(product);
};

const garment = ({ drawing }: Product, look: Look) =>
  isIn(clothing, drawing) ? groundShadow(400, 962, 250, 16) + clothing[drawing](look) : '';

/** The offer's tag lies in the upper corner, not on the neckline. */
const belowTag = (content: string) => group('translate(64 150) scale(.84)', content);

/**
 * The close-up is not moved below the tag, as it fills the whole canvas.
 */
const garmentView = (product: Product, view: number) => {
  const front = garment(product, lookOf(product));
  if (view === 2) return belowTag(garment(product, lookOf(product, true)));
  return view === 3 ? closeUp(front, 800, 1000, 0.26, 0.08) : belowTag(front);
};

const grounds: Record<string, number> = { bag: 894, backpack: 914, belt: 770 };

const accessoryView = (product: Product, view: number) => {
  const { drawing, color } = product;
  if (!isIn(accessories, drawing)) return '';
  // Accessories without a ground line are not standing on anything and get a faint wide shade
  // behind them instead of a shadow below.
  const ground = grounds[drawing];
  const draw = (look: Look) =>
    (ground
      ? groundShadow(500, ground, 400, 36)
      : ellipse(510, 520, 470, 440, 'url(#ground)', 'opacity=".14"')) + accessories[drawing](look);
  // Bags and backpacks have a back to show; for the others the second view is the same drawing,
  // tilted and a little smaller.
  if (view === 2 && (drawing === 'bag' || drawing === 'backpack'))
    return draw(lookOf(product, true));
  if (view === 2)
    return group('rotate(-16 500 500) translate(60 60) scale(.88)', draw(lookOf(product)));
  return view === 3
    ? `<rect width="1000" height="1000" fill="${darker(color.hex, 0.1)}" opacity=".1"/>${closeUp(draw(lookOf(product)), 1000, 1000, 0.27, 0.36)}`
    : draw(lookOf(product));
};

const viewOf = (product: Product, view: number): Drawn => {
  if (isIn(footwear, product.drawing))
    return { width: SHOE, height: SHOE, content: shoeView(product, view) };
  if (isIn(clothing, product.drawing))
    return { width: 800, height: 1000, content: garmentView(product, view) };
  return { width: 1000, height: 1000, content: accessoryView(product, view) };
};

/** A product on a transparent ground. */
export const drawProduct = (product: Product, view = 1): Drawn => {
  const drawn = viewOf(product, view);
  return { ...drawn, content: withDefinitions(drawn.content, product.color.hex) };
};

const onWhite = ({ width, height, content }: Drawn): Drawn => ({
  width,
  height,
  content: `<rect width="${width}" height="${height}" fill="#ffffff"/>${content}`,
});

/** "412306_2" is the second picture of the product 412306. */
export const productPicture = (name: string): Drawn | undefined => {
  // A missing view, 0 or something that is no number leads to the first view.
  const [id = '', view = '1'] = name.split('_');
  const product = productById(id);
  return product && onWhite(drawProduct(product, Number(view) || 1));
};

/** A shoe without ground or shadow, for the page on which it turns. */
export const cutOutPicture = (id: string): Drawn | undefined => {
  const product = productById(id);
  // Clothing and accessories have no cut-out, so their ids give undefined just as unknown ones do.
  if (!product || !isIn(footwear, product.drawing)) return undefined;
  const content = group(`translate(0 -${lift(product)})`, shoe(product));
  return { width: SHOE, height: SHOE, content: withDefinitions(content, product.color.hex) };
};
