import { against, darker, ellipse, line, part } from './paint';

/** What a drawing needs to know of a product. */
export interface Look {
  tone: string;
  texture?: string;
  shine: number;
  design: number;
  isBack?: boolean;
}

/** How leather is cut, sewn and lit. */
/** Leather lies on leather: the edge throws a little shadow and is stitched down. */
export const overlay = (d: string, tone: string, texture?: string) =>
  line(d, '#0c0a10', 9, 'opacity=".07"') +
  line(d, '#0c0a10', 5, 'opacity=".1"') +
  part(d, tone, { texture, light: 'none' });

export const stitches = (d: string, ground: string) =>
  line(d, against(ground, 0.35), 2.2, 'stroke-dasharray="7 5" opacity=".6"');

export const within = (name: string, outline: string, content: string) =>
  `<clipPath id="${name}"><path d="${outline}"/></clipPath><g clip-path="url(#${name})">${content}</g>`;

/** Soft light on a round place, and the dark that makes it round. */
export const sheen = (x: number, y: number, rx: number, ry: number, opacity: number, turn = 0) =>
  ellipse(x, y, rx, ry, 'url(#glow)', `opacity="${opacity}" transform="rotate(${turn} ${x} ${y})"`);
export const shade = (x: number, y: number, rx: number, ry: number, opacity: number, turn = 0) =>
  ellipse(x, y, rx, ry, 'url(#dusk)', `opacity="${opacity}" transform="rotate(${turn} ${x} ${y})"`);

interface Lit {
  outline: string;
  tone: string;
  texture?: string;
}

/** A moulded piece: what lies on it and its light end at its outline. */
export const moulded = (name: string, { outline, tone, texture }: Lit, content: string) =>
  within(name, outline, part(outline, tone, { texture, light: 'none' }) + content) +
  `<path d="${outline}" fill="none" stroke="${darker(tone, 0.5)}" stroke-opacity=".35" stroke-width="2.5"/>`;
