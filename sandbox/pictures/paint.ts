/** Small tools to draw with: tones, and pieces of SVG that look lit from above. */

const channels = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

export const mix = (hex: string, other: string, share: number) => {
  const others = channels(other);
  return `#${channels(hex)
    .map((value, at) => Math.round(value + ((others[at] ?? 0) - value) * share))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`;
};

export const darker = (hex: string, share: number) => mix(hex, '#0c0a10', share);
export const lighter = (hex: string, share: number) => mix(hex, '#ffffff', share);

export const isDark = (hex: string) => {
  const [red = 0, green = 0, blue = 0] = channels(hex);
  return red * 0.3 + green * 0.59 + blue * 0.11 < 110;
};

/** A line that stands out from its ground without shouting. */
export const against = (hex: string, share = 0.35) =>
  isDark(hex) ? lighter(hex, share) : darker(hex, share);

interface PartOptions {
  /** The id of a pattern of `materials.ts`, laid over the colour. */
  texture?: string;
  /** How the light falls: "volume" from above, "round" on something like a tube. */
  light?: 'volume' | 'round' | 'none';
}

/** One piece of a thing: its colour, its texture, its light and a fine darker edge. */
export const part = (d: string, tone: string, { texture, light = 'volume' }: PartOptions = {}) =>
  [
    `<path d="${d}" fill="${tone}"/>`,
    texture ? `<path d="${d}" fill="url(#${texture})"/>` : '',
    light === 'none' ? '' : `<path d="${d}" fill="url(#${light})"/>`,
    `<path d="${d}" fill="none" stroke="${darker(tone, 0.45)}" stroke-opacity=".45" stroke-width="2.5" stroke-linejoin="round"/>`,
  ].join('');

export const line = (d: string, tone: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${tone}" stroke-width="${width}" stroke-linejoin="round" ${more.includes('dasharray') ? '' : 'stroke-linecap="round"'} ${more}/>`;

/** Stitches. */
export const seam = (d: string, ground: string) =>
  line(d, against(ground, 0.4), 3, 'stroke-dasharray="8 6" opacity=".75"');

/** Where one piece ends over another, or cloth falls into a fold. */
export const fold = (d: string, width = 12) =>
  line(d, '#0c0a10', width, 'opacity=".06"') + line(d, '#0c0a10', width / 2.5, 'opacity=".1"');

export const gleam = (d: string, opacity = 0.35, width = 10) =>
  line(d, '#ffffff', width * 2, `opacity="${opacity / 3}"`) +
  line(d, '#ffffff', width, `opacity="${opacity}"`);

export const circle = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;

export const rectangle = (x: number, y: number, w: number, h: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${fill}" ${more}/>`;

export const group = (transform: string, content: string, more = '') =>
  `<g transform="${transform}" ${more}>${content}</g>`;

/** A soft shadow on the ground. */
export const groundShadow = (x: number, y: number, rx: number, ry: number) =>
  ellipse(x, y, rx, ry, 'url(#ground)');

/** A drawing and its mirror image, for what comes in pairs left and right of the middle. */
export const bothSides = (content: string, middle: number) =>
  content + group(`matrix(-1 0 0 1 ${middle * 2} 0)`, content);

/**
 * The whole outline of a symmetrical thing from its right half, which runs from the middle above to
 * the middle below in absolute M, L and C commands.
 */
export const symmetrical = (half: string, middle: number) => {
  const points = [...half.matchAll(/(-?[\d.]+)[ ,]+(-?[\d.]+)/g)].map(
    ([, x, y]) => [Number(x), Number(y)] as const,
  );
  const commands = [...half.matchAll(/[LC]/g)].map(([command]) => command);
  const back = points.reverse().map(([x, y]) => `${middle * 2 - x} ${y}`);
  let at = 1;
  const returning = commands.reverse().map((command) => {
    const count = command === 'C' ? 3 : 1;
    at += count;
    return `${command} ${back.slice(at - count, at).join(' ')}`;
  });
  return `${half} ${returning.join(' ')} Z`;
};
