/*
 * Turns names such as `weave` or `glow` into SVG definitions and adds to a drawing just those it
 * refers to. Each entry is a function that waits for its id, so the key in the table is also the
 * id in the markup. Drawings name a light or texture as `url(#name)`; `withDefinitions` runs last,
 * over the finished content, and looks for these references. Prints are made anew for each tone,
 * while the shared lights and textures are the same for all. Materials are mapped to a texture
 * name and a degree of shine.
 */
import { against, darker, lighter } from './paint';

/**
 * The tile is measured in the units of the drawing, not of the filled shape, so a weave keeps its
 * scale on small and large pieces alike.
 */
const pattern =
  (size: number, content: string, turn = 0) =>
  (id: string) =>
    `<pattern id="${id}" width="${size}" height="${size}" patternUnits="userSpaceOnUse" patternTransform="rotate(${turn})">${content}</pattern>`;

type Strokes = [path: string, tone: string, opacity: number, width: number];

const LARGE_TILE = 160;

/**
 * A fine texture, repeated within one large tile: many small tiles take ten times as long to draw.
 * Paths are relative but for their moves.
 */
const texture = (size: number, strokes: Strokes[], turn = 0) => {
  // Rounded up to whole repeats, so that the large tile joins without a seam: size 7 gives 23
  // repeats and a tile of 161, size 52 gives 4 and 208.
  const count = Math.ceil(LARGE_TILE / size);
  const steps = Array.from({ length: count }, (_, at) => at * size);
  // Shifts a copy of the path to each cell by rewriting its moves alone: with size 52, `M13 13`
  // becomes `M65 117` one cell right and two down. The pattern matches capital M with two whole,
  // unsigned numbers and one space between; a move written otherwise, or an absolute L or H, would
  // stay in the first cell.
  const repeated = (path: string) =>
    steps
      .flatMap((right) =>
        steps.map((down) =>
          path.replace(/M(\d+) (\d+)/g, (_, x, y) => `M${Number(x) + right} ${Number(y) + down}`),
        ),
      )
      .join('');
  const content = strokes.map(
    ([path, tone, opacity, width]) =>
      `<path d="${repeated(path)}" fill="none" stroke="${tone}" stroke-opacity="${opacity}" stroke-width="${width}" stroke-linecap="round"/>`,
  );
  return pattern(size * count, content.join(''), turn);
};

const stops = (list: [offset: number, tone: string, opacity: number][]) =>
  list
    .map(
      ([at, tone, opacity]) =>
        `<stop offset="${at}" stop-color="${tone}" stop-opacity="${opacity}"/>`,
    )
    .join('');

const white = '#ffffff';
const black = '#0c0a10';

type Stops = Parameters<typeof stops>[0];

/**
 * Without a direction the gradient runs from left to right, as SVG has it by default, and spans
 * the box of the shape it fills.
 */
const across =
  (list: Stops, direction = '') =>
  (id: string) =>
    `<linearGradient id="${id}" ${direction}>${stops(list)}</linearGradient>`;

type Definitions = Record<string, (id: string) => string>;

/** Light and textures that every drawing may use. */
const shared: Definitions = {
  volume: across(
    [
      [0, white, 0.26],
      [0.35, white, 0.04],
      [0.6, black, 0.03],
      [1, black, 0.3],
    ],
    'x1="0" y1="0" x2=".12" y2="1"',
  ),
  round: across([
    [0, black, 0.26],
    [0.2, black, 0.04],
    [0.38, white, 0.2],
    [0.6, white, 0],
    [1, black, 0.3],
  ]),
  cloth: across([
    [0, black, 0.2],
    [0.18, black, 0.02],
    [0.4, white, 0.12],
    [0.7, black, 0.02],
    [1, black, 0.22],
  ]),
  ground: (id) =>
    `<radialGradient id="${id}">${stops([
      [0, black, 0.34],
      [0.5, black, 0.17],
      [1, black, 0],
    ])}</radialGradient>`,
  // Clear at the rim, so an ellipse filled with it shows no edge. The opacity that `sheen` sets
  // multiplies these stops: 0.6 makes the centre 0.33.
  glow: (id) =>
    `<radialGradient id="${id}">${stops([
      [0, white, 0.55],
      [0.45, white, 0.24],
      [1, white, 0],
    ])}</radialGradient>`,
  dusk: (id) =>
    `<radialGradient id="${id}">${stops([
      [0, black, 0.42],
      [0.5, black, 0.18],
      [1, black, 0],
    ])}</radialGradient>`,
  weave: texture(8, [
    ['M0 2h8M0 6h8', black, 0.09, 1.6],
    ['M2 0v8M6 0v8', white, 0.12, 1.4],
  ]),
  twill: texture(
    7,
    [
      ['M0 2h7', white, 0.2, 1.5],
      ['M0 5h7', black, 0.12, 1.5],
    ],
    -58,
  ),
  mesh: texture(14, [['M4 4h.1M11 11h.1', black, 0.2, 5.2]]),
  suede: texture(23, [
    ['M2 5l3 1M12 3l2 2M19 9l-3 1M6 14l2-2M15 17l3 1M3 20l2 1M11 10l1 2', white, 0.2, 1.6],
    ['M8 7l2 1M17 4l1 2M4 11l2 1M13 21l2-1M20 15l1 2', black, 0.16, 1.6],
  ]),
  knit: texture(16, [
    ['M0 2l8 8l8-8', black, 0.13, 3],
    ['M0 7l8 8l8-8', white, 0.13, 2],
  ]),
  linen: texture(19, [
    ['M0 3h19M0 11h12M5 16h14', black, 0.05, 1.5],
    ['M4 0v19M13 0v9', white, 0.09, 1.3],
  ]),
};

/**
 * One petal above the heart, turned five times by 72 degrees. Petals reach 1.85 times the radius,
 * about 24 for a radius of 13, and must stay inside the tile, which cuts off what crosses its
 * edge.
 */
const flower = (x: number, y: number, radius: number, petals: string, heart: string) =>
  `${[0, 72, 144, 216, 288]
    .map(
      (turn) =>
        `<ellipse cx="${x}" cy="${y - radius}" rx="${radius * 0.62}" ry="${radius * 0.85}" fill="${petals}" transform="rotate(${turn} ${x} ${y})"/>`,
    )
    .join('')}<circle cx="${x}" cy="${y}" r="${radius * 0.5}" fill="${heart}"/>`;

/** Prints of cloth in tones that go with its colour. */
const printsOn = (tone: string): Definitions => {
  const clear = lighter(tone, 0.72);
  const deep = against(tone, 0.5);
  return {
    flowers: pattern(
      118,
      flower(30, 34, 11, clear, '#e2a73c') +
        flower(90, 88, 13, deep, clear) +
        `<path d="M66 24q10 4 12 15q-12-1-12-15M24 86q-2 11 7 17q5-11-7-17" fill="#5f8a5d" fill-opacity=".75"/>` +
        `<circle cx="98" cy="30" r="4" fill="${clear}"/><circle cx="52" cy="66" r="4" fill="${deep}"/>`,
    ),
    dots: texture(52, [['M13 13h.1M39 39h.1', clear, 1, 13]]),
    stripes: pattern(44, `<rect width="7" height="44" fill="${deep}" fill-opacity=".55"/>`),
    sailor: pattern(58, `<rect width="58" height="18" fill="${deep}" fill-opacity=".85"/>`),
    checks: pattern(
      64,
      `<rect width="22" height="64" fill="${deep}" fill-opacity=".3"/><rect width="64" height="22" fill="${deep}" fill-opacity=".3"/><path d="M43 0V64M0 43H64" stroke="${clear}" stroke-opacity=".6" stroke-width="2.5"/>`,
    ),
    // Opaque, with the tone itself among its stops, so it takes the place of a colour instead of
    // lying over it.
    metal: (id) =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${lighter(tone, 0.6)}"/><stop offset=".35" stop-color="${tone}"/><stop offset=".55" stop-color="${lighter(tone, 0.45)}"/><stop offset="1" stop-color="${darker(tone, 0.45)}"/></linearGradient>`,
  };
};

/** A drawing with the light, textures and prints that it names. */
export const withDefinitions = (content: string, tone: string) => {
  // Only `content` is searched, so a definition that refers to another would not bring it along.
  // Ids are the plain keys; clip paths in the content must not use the same names.
  const used = Object.entries({ ...shared, ...printsOn(tone) })
    .filter(([id]) => content.includes(`url(#${id})`))
    .map(([id, define]) => define(id));
  return `<defs>${used.join('')}</defs>${content}`;
};

const textures: Record<string, string> = {
  LONA: 'weave',
  TEXTIL: 'weave',
  MALLA: 'mesh',
  GAMUZA: 'suede',
  MEZCLILLA: 'twill',
  ALGODÓN: 'linen',
  LINO: 'linen',
  VISCOSA: 'linen',
  ACRÍLICO: 'knit',
  LANA: 'knit',
};

/**
 * A material without an entry, such as PIEL, gives undefined, which suits the optional `texture`
 * of a `Look`. Accents and capitals must match the key.
 */
export const textureOf = (material: string) => textures[material];

/** How much a material shines, from 0 to 1. */
export const shineOf = (material: string) =>
  ({ CHAROL: 0.85, SATÍN: 0.5, PIEL: 0.32, SINTÉTICO: 0.28, NYLON: 0.25 })[material] ?? 0;
