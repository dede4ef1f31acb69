import { hashOf } from '../data/random';

const SIDE = 256;
/** Streets don't run from north to south. */
const TURN = 0.2;
const STREET = 7;
const AVENUE = 15;
/** Each so many streets, an avenue. */
const AVENUES = 4;

const BLOCKS = ['#EAE7E1', '#EEEBE6', '#F1EFEB', '#E7E4DD', '#ECEAE6'];
const PARK = '#CFE6C4';

type Point = [x: number, y: number];

const turn = ([x, y]: Point, angle: number): Point => [
  x * Math.cos(angle) - y * Math.sin(angle),
  x * Math.sin(angle) + y * Math.cos(angle),
];

/** Blocks grow with the zoom, until they are divided or joined. */
const blockSide = (zoom: number) => {
  let side = 76 * 2 ** (zoom - 16);
  while (side < 50) side *= AVENUES;
  return side;
};

const colorOf = (column: number, row: number) => {
  const hash = hashOf(`${column},${row}`);
  return hash % 17 === 0 ? PARK : BLOCKS[hash % BLOCKS.length];
};

const isAvenue = (street: number) => street % AVENUES === 0;

/** Half a street belongs to the block on either side. */
const kerbs = (index: number, side: number): Point => {
  const half = (street: number) => (isAvenue(street) ? AVENUE : STREET) / 2;
  return [index * side + half(index), (index + 1) * side - half(index + 1)];
};

/** A square of a map of a city that doesn't exist; it fits its neighbours. */
export const mapTile = (zoom: number, column: number, row: number): string => {
  const origin: Point = [column * SIDE, row * SIDE];
  const side = blockSide(zoom);
  const corners = [0, SIDE].flatMap((x) =>
    [0, SIDE].map((y) => turn([origin[0] + x, origin[1] + y], -TURN)),
  );
  const blocks: string[] = [];
  const range = (axis: 0 | 1) => {
    const places = corners.map((corner) => corner[axis] / side);
    return [Math.floor(Math.min(...places)), Math.floor(Math.max(...places))] as const;
  };
  const [firstColumn, lastColumn] = range(0);
  const [firstRow, lastRow] = range(1);
  for (let x = firstColumn; x <= lastColumn; x++) {
    for (let y = firstRow; y <= lastRow; y++) {
      const [left, right] = kerbs(x, side);
      const [top, bottom] = kerbs(y, side);
      const outline: Point[] = [
        [left, top],
        [right, top],
        [right, bottom],
        [left, bottom],
      ];
      const points = outline.map((corner) => {
        const [worldX, worldY] = turn(corner, TURN);
        return `${(worldX - origin[0]).toFixed(1)},${(worldY - origin[1]).toFixed(1)}`;
      });
      blocks.push(`<polygon points="${points.join(' ')}" fill="${colorOf(x, y)}"/>`);
    }
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}"><rect width="100%" height="100%" fill="#FFFFFF"/>${blocks.join('')}</svg>`;
};
