/*
 * Turns a picture's name into a drawing, that is, a size and the SVG content for it.
 * contentPicture tries category tiles first, then strips, then campaigns, and a name that fits
 * none of them gives undefined. A campaign supplies words, colours and products, while a layout
 * supplies the positions, so one campaign can fill several shapes.
 */
import { type Campaign, campaigns, categoryTiles } from '../data/campaigns';
import { lookUp } from '../data/lookUp';
import { lettering, sizeWithin } from './lettering';
import { circle, darker, isDark, lighter, rectangle } from './paint';
import type { Drawn } from './productPicture';
import { chosen, placedProduct } from './scene';

/**
 * sizeWithin measures the headline and lettering draws it with this one weight; if the two
 * differed, the measured size would no longer fit the drawn lines.
 */
const HEADLINE_WEIGHT = 17;

/**
 * The gradient's id is fixed, so two of these drawings placed in one document would share the
 * first one's colours.
 */
const background = ([from, to]: Campaign['ground'], width: number, height: number) =>
  `<defs><linearGradient id="backdrop" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>` +
  rectangle(0, 0, width, height, 'url(#backdrop)');

const inkOn = (ground: string) => (isDark(ground) ? '#ffffff' : '#2a2028');

/**
 * The colours swap roles here: ink fills the pill and ground colours the letters. Ten characters
 * at size 20 make it 184 + 48 = 232 wide and 58 high, and the limit of 192 for the text keeps 20
 * free at either end.
 */
const button = (text: string, x: number, y: number, size: number, ink: string, ground: string) => {
  const width = text.length * size * 0.92 + size * 2.4;
  return (
    rectangle(x, y, width, size * 2.9, ink, `rx="${size * 1.45}"`) +
    lettering(text, x + width / 2, y + size * 0.95, {
      size,
      tone: ground,
      weight: 16,
      align: 'middle',
      within: width - size * 2,
    })
  );
};

interface Layout {
  width: number;
  height: number;
  text: { x: number; y: number; size: number; within: number };
  disc: [x: number, y: number, radius: number];
  /**
   * Entries pair with the campaign's models by index, and the second product is painted over the
   * first.
   */
  places: { x: number; y: number; size: number; turn: number }[];
}

/** The same campaign for a phone's square, a phone's low banner, a tablet, and small promotions. */
const layouts: Record<string, Layout> = {
  cuadro: {
    width: 1080,
    height: 1080,
    text: { x: 76, y: 96, size: 104, within: 920 },
    disc: [610, 740, 360],
    places: [
      { x: 330, y: 420, size: 640, turn: -7 },
      { x: 60, y: 640, size: 370, turn: 5 },
    ],
  },
  banner: {
    width: 1080,
    height: 640,
    text: { x: 64, y: 84, size: 74, within: 560 },
    disc: [800, 350, 280],
    places: [
      { x: 540, y: 80, size: 510, turn: -7 },
      { x: 360, y: 330, size: 290, turn: 5 },
    ],
  },
  tableta: {
    width: 1600,
    height: 640,
    text: { x: 110, y: 104, size: 96, within: 720 },
    disc: [1180, 330, 330],
    places: [
      { x: 940, y: 40, size: 570, turn: -7 },
      { x: 730, y: 300, size: 320, turn: 5 },
    ],
  },
  franja: {
    width: 1170,
    height: 300,
    text: { x: 60, y: 50, size: 42, within: 620 },
    disc: [960, 150, 190],
    places: [
      { x: 800, y: -10, size: 320, turn: -7 },
      { x: 640, y: 70, size: 190, turn: 5 },
    ],
  },
  promo: {
    width: 1170,
    height: 1000,
    text: { x: 80, y: 84, size: 88, within: 980 },
    disc: [700, 700, 330],
    places: [
      { x: 500, y: 410, size: 560, turn: -7 },
      { x: 110, y: 600, size: 350, turn: 5 },
    ],
  },
};

const campaignPicture = (campaign: Campaign, layout: Layout): Drawn => {
  const { width, height, text, disc, places } = layout;
  const { ground, headline, lead, call, models } = campaign;
  const ink = inkOn(ground[0]);
  const { x, y, within } = text;
  const size = sizeWithin(headline, text.size, within, HEADLINE_WEIGHT);
  const lines = headline.map((part, at) =>
    lettering(part, x, y + size * (0.95 + at * 1.5), { size, tone: ink, weight: HEADLINE_WEIGHT }),
  );
  const below = y + size * (0.95 + headline.length * 1.5) + size * 0.1;
  return {
    width,
    height,
    content: [
      background(ground, width, height),
      circle(
        disc[0],
        disc[1],
        disc[2],
        lighter(ground[0], 0.35),
        `opacity="${isDark(ground[0]) ? 0.16 : 0.6}"`,
      ),
      circle(
        disc[0] - disc[2] * 1.1,
        disc[1] + disc[2] * 0.7,
        disc[2] * 0.24,
        ground[1],
        'opacity=".6"',
      ),
      circle(
        disc[0] + disc[2] * 0.95,
        disc[1] - disc[2] * 0.85,
        disc[2] * 0.12,
        ink,
        'opacity=".14"',
      ),
      lettering(lead, x, y, { size: size * 0.33, tone: ink, weight: 13, within }),
      ...lines,
      button(call, x, below, size * 0.27, ink, ground[0]),
      ...models.map((model, at) => {
        // A campaign may name more models than the layout has places; the surplus is left out.
        const place = places[at];
        return place ? placedProduct(chosen(model), place) : '';
      }),
    ].join(''),
  };
};

/**
 * The product's box of 344 starts at 44, 98, so its centre is 216, 270, the same as that of the
 * pale circle behind it.
 */
const tilePicture = ({ title, tone, model }: (typeof categoryTiles)[number]): Drawn => ({
  width: 432,
  height: 640,
  content: [
    rectangle(0, 0, 432, 640, '#ffffff'),
    rectangle(12, 12, 408, 616, tone, 'rx="36"'),
    circle(216, 270, 170, lighter(tone, 0.55)),
    placedProduct(chosen(model), { x: 44, y: 98, size: 344 }),
    lettering(title, 216, 524, {
      size: 38,
      tone: '#2a2028',
      weight: 17,
      align: 'middle',
      within: 340,
    }),
  ].join(''),
});

/** A low strip with one line of text. */
const strips: Record<string, [text: string, ground: string]> = {
  envio: ['Envío a domicilio por $79', '#25447a'],
  socias: ['Socia, hoy ganas más', '#17872d'],
  tiendas: ['Recoge gratis en tienda', '#17872d'],
};

/**
 * Text of size 68 placed at y 86 leaves another 86 beneath it in the height of 240.
 */
const stripPicture = ([text, ground]: [string, string]): Drawn => ({
  width: 1440,
  height: 240,
  content: [
    rectangle(0, 0, 1440, 240, ground),
    circle(60, 30, 150, lighter(ground, 0.14)),
    circle(1390, 220, 170, darker(ground, 0.16)),
    lettering(text, 720, 86, {
      size: 68,
      tone: '#ffffff',
      weight: 16,
      align: 'middle',
      within: 1240,
    }),
  ].join(''),
});

/** "nueva-temporada-cuadro", "categoria-dama" or "cintillo-envio". */
export const contentPicture = (name: string): Drawn | undefined => {
  const tile = categoryTiles.find(({ slug }) => name === `categoria-${slug}`);
  if (tile) return tilePicture(tile);
  const strip = lookUp(strips, name.replace('cintillo-', ''));
  if (strip) return stripPicture(strip);
  // The greedy first group splits at the last hyphen: "nueva-temporada-cuadro" gives the slug
  // "nueva-temporada" and the format "cuadro". Without a match the slug stays undefined, no
  // campaign is found and the result is undefined.
  const [, slug, format = ''] = name.match(/^(.+)-(\w+)$/) ?? [];
  const campaign = campaigns.find((each) => each.slug === slug);
  const layout = lookUp(layouts, format);
  return campaign && layout && campaignPicture(campaign, layout);
};
