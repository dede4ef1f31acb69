/*
 * Turns a picture's name into a drawing, by table first and by pattern after. A name goes through
 * the table of exact names, then through `guidePicture`, and what is still unanswered and starts
 * with `content/` becomes a round badge lettered from the rest of the name. Other names end as
 * undefined. The drawing functions return a width, a height and a string of SVG whose pieces are
 * joined in painting order, so that a later piece covers an earlier one. Products come ready drawn
 * from `placedProduct` and are set among plain shapes.
 */
import { lookUp } from '../data/lookUp';
import { contentPicture } from './campaignPictures';
import { guidePicture } from './guidePictures';
import { lettering } from './lettering';
import { bothSides, circle, ellipse, group, lighter, rectangle } from './paint';
import type { Drawn } from './productPicture';
import { chosen, placedProduct } from './scene';

/**
 * The pennant's path spells this same value out in its string, so a change of colour has to be
 * made in both places.
 */
const PINK = '#cb257c';

/**
 * Builds a badge from nothing but the promotion's name. With a percentage in it the figure stands
 * large above one word, and without one up to three words are stacked.
 */
const badge = (name: string): Drawn => {
  // The digits alone are captured, and the sign is put back when the figure is lettered. Without a
  // match this is undefined, which selects the stacked words below.
  const percent = name.match(/(\d+)%/)?.[1];
  // Takes the "al 40%" out before splitting, so that the last word left is the subject: "Calzado
  // al 40%" gives `percent` "40" and the single word "Calzado".
  const words = name.replace(/\s*al \d+%/, '').split(' ');
  // The twelve small circles sit 80 from the centre and reach 102, past the disc of 84 painted
  // over them, which leaves a scalloped rim. Stacked words get slots of 34 centred on the middle,
  // plus 5: three words start at 54, 88 and 122, two at 71 and 105. From a fourth word on, words
  // are dropped.
  return {
    width: 200,
    height: 200,
    content: [
      Array.from({ length: 12 }, (_, at) =>
        group(`rotate(${at * 30} 100 100)`, circle(100, 20, 22, PINK)),
      ).join(''),
      circle(100, 100, 84, PINK),
      circle(100, 100, 74, 'none', 'stroke="#ffffff" stroke-width="3"'),
      ...(percent
        ? [
            lettering(`${percent}%`, 100, 62, {
              size: 46,
              tone: '#ffffff',
              weight: 18,
              align: 'middle',
              within: 120,
            }),
            lettering(words.slice(-1).join(''), 100, 122, {
              size: 22,
              tone: '#ffffff',
              weight: 17,
              align: 'middle',
              within: 100,
            }),
          ]
        : words.slice(0, 3).map((word, at, all) =>
            lettering(word, 100, 100 - all.length * 17 + at * 34 + 5, {
              size: 23,
              tone: '#ffffff',
              weight: 18,
              align: 'middle',
              within: 124,
            }),
          )),
    ].join(''),
  };
};

/**
 * The white line is left open at the top, where it starts and ends at the picture's edge, so the
 * cloth seems to hang from above. It runs 12 inside the pink shape at the sides.
 */
const pennant = (): Drawn => ({
  width: 200,
  height: 200,
  content: [
    '<path d="M20 0 H180 V190 L100 150 L20 190 Z" fill="#cb257c"/>',
    '<path d="M32 0 V168 L100 134 L168 168 V0" fill="none" stroke="#ffffff" stroke-width="3"/>',
    lettering('Velmora', 100, 44, {
      size: 26,
      tone: '#ffffff',
      weight: 17,
      align: 'middle',
      within: 120,
    }),
    lettering('Days', 100, 86, {
      size: 32,
      tone: '#ffffff',
      weight: 19,
      align: 'middle',
      within: 110,
    }),
  ].join(''),
});

/**
 * The products are painted before the card, which therefore lies over them where they meet. The
 * card, its shadow and its lettering share one group turned about 540 720, the middle of the
 * picture, so they keep their places on one another. The shadow is the card's own rectangle moved
 * 14 right and 20 down.
 */
const credential = (): Drawn => ({
  width: 1080,
  height: 1440,
  content: [
    rectangle(0, 0, 1080, 1440, '#f3c3d0'),
    circle(840, 260, 330, lighter('#f3c3d0', 0.4)),
    circle(150, 1250, 300, '#e58fab'),
    placedProduct(chosen({ drawing: 'bag', color: 'VINO' }), {
      x: 470,
      y: 120,
      size: 520,
      turn: 6,
    }),
    placedProduct(chosen({ drawing: 'pump', color: 'ROJO' }), {
      x: 60,
      y: 930,
      size: 560,
      turn: -6,
    }),
    group(
      'rotate(-7 540 720)',
      rectangle(174, 550, 760, 440, '#2a2028', 'rx="40" opacity=".16"') +
        rectangle(160, 530, 760, 440, PINK, 'rx="40"') +
        lettering('Corvessa', 220, 590, { size: 54, tone: '#ffffff' }) +
        circle(330, 800, 90, '#f7d9de') +
        circle(330, 780, 34, PINK) +
        `<path d="M272 858 a60 52 0 0 1 116 0 a90 90 0 0 1 -116 0" fill="${PINK}"/>` +
        lettering('Socia', 470, 736, { size: 62, tone: '#ffffff', weight: 17 }) +
        rectangle(470, 840, 330, 16, '#ffffff', 'rx="8" opacity=".7"') +
        rectangle(470, 878, 220, 16, '#ffffff', 'rx="8" opacity=".7"'),
    ),
  ].join(''),
});

/** All that a member has to sell. */
const assortment = (): Drawn => ({
  width: 1080,
  height: 1400,
  content: [
    rectangle(0, 0, 1080, 1400, '#f7d9de'),
    circle(560, 560, 460, '#ffffff', 'opacity=".7"'),
    circle(980, 1180, 260, '#e58fab', 'opacity=".5"'),
    placedProduct(chosen({ drawing: 'dress', department: 'DAMA' }), {
      x: 90,
      y: 60,
      size: 560,
      turn: -6,
    }),
    placedProduct(chosen({ drawing: 'backpack' }), { x: 560, y: 180, size: 460, turn: 7 }),
    placedProduct(chosen({ drawing: 'canvas', color: 'AMARILLO' }), {
      x: 60,
      y: 620,
      size: 500,
      turn: -5,
    }),
    placedProduct(chosen({ drawing: 'pump', color: 'ROJO' }), {
      x: 540,
      y: 640,
      size: 480,
      turn: 4,
    }),
  ].join(''),
});

/**
 * Shows one product alone on white, at the full size of the square. The parameter's type is taken
 * from `chosen`, so this accepts whatever that function accepts.
 */
const sample = (model: Parameters<typeof chosen>[0]): Drawn => ({
  width: 1000,
  height: 1000,
  content:
    rectangle(0, 0, 1000, 1000, '#ffffff') +
    placedProduct(chosen(model), { x: 0, y: 0, size: 1000 }),
});

/** A member who smiles at her clients. */
const portrait = (): Drawn => ({
  width: 600,
  height: 600,
  content: [
    rectangle(0, 0, 600, 600, '#f3c3d0'),
    circle(470, 130, 170, lighter('#f3c3d0', 0.45)),
    '<path d="M170 300 C150 110 450 110 430 300 C460 420 440 500 420 540 H180 C160 500 140 420 170 300" fill="#3b2320"/>',
    '<path d="M70 600 C90 470 220 450 300 450 S510 470 530 600 Z" fill="#1b497e"/>',
    '<path d="M252 380 H348 V452 C330 492 270 492 252 452 Z" fill="#d99a78"/>',
    ellipse(300, 300, 98, 118, '#e8b08d'),
    '<path d="M198 300 C196 190 260 180 330 190 C400 196 408 250 402 300 C380 262 340 240 300 236 C250 250 220 262 198 300" fill="#3b2320"/>',
    bothSides(circle(262, 306, 9, '#3b2320') + circle(240, 346, 16, '#e08f86'), 300),
    '<path d="M262 352 C280 384 320 384 338 352 Z" fill="#ffffff" stroke="#a8434a" stroke-width="6" stroke-linejoin="round"/>',
  ].join(''),
});

/**
 * Holds functions, not drawings, so a picture is made when its name is asked for. An entry may
 * give undefined, and `fixedPicture` then goes on to its next source. A `content/` picture with a
 * design of its own has to be listed here, or its name would be lettered on a badge.
 */
const named: Record<string, () => Drawn | undefined> = {
  'conviertete-en-socia/afiliate-credencial-3': credential,
  'conviertete-en-socia/afiliate-pasos': assortment,
  'conviertete-en-socia/historia': portrait,
  'subscriptions/878805_1': () => sample({ drawing: 'dress', department: 'DAMA' }),
  'custom-stores/converse-yellow': () => sample({ drawing: 'canvas', color: 'AMARILLO' }),
  'custom-stores/socia': portrait,
  'content/banderin_1': pennant,
  'content/conoce-tu-app': () => contentPicture('app-promo'),
};

/** The pictures that the app knows by name, and one for every promotion's name. */
export const fixedPicture = (name: string): Drawn | undefined =>
  lookUp(named, name)?.() ??
  guidePicture(name) ??
  (name.startsWith('content/') ? badge(name.slice('content/'.length)) : undefined);
