/**
 * Capitals drawn as strokes, so that headlines look the same on a machine without any fonts.
 * Each glyph is its width and its path, between the lines 0 (top) and 100 (base).
 */
const glyphs: Record<string, [width: number, path: string]> = {
  A: [72, 'M0 100L36 0L72 100M13 66H59'],
  B: [58, 'M0 0V100H31A27 27 0 0 0 31 46H0M0 0H27A23 23 0 0 1 27 46'],
  C: [86, 'M86 15A50 50 0 1 0 86 85'],
  D: [78, 'M0 0V100H28A50 50 0 0 0 28 0Z'],
  E: [52, 'M52 0H0V100H52M0 48H46'],
  F: [50, 'M52 0H0V100M0 50H44'],
  G: [98, 'M86 15A50 50 0 1 0 99 53H60'],
  H: [70, 'M0 0V100M70 0V100M0 48H70'],
  I: [0, 'M0 0V100'],
  J: [44, 'M44 0V72A22 27 0 0 1 0 74'],
  K: [62, 'M0 0V100M60 0L0 60M23 38L64 100'],
  L: [48, 'M0 0V100H50'],
  M: [84, 'M0 100V0L42 62L84 0V100'],
  N: [70, 'M0 100V0L70 100V0'],
  O: [100, 'M50 0A50 50 0 1 0 50 100A50 50 0 1 0 50 0'],
  P: [58, 'M0 100V0H30A28 28 0 0 1 30 56H0'],
  Q: [100, 'M50 0A50 50 0 1 0 50 100A50 50 0 1 0 50 0M62 68L96 104'],
  R: [60, 'M0 100V0H30A28 28 0 0 1 30 56H0M28 56L60 100'],
  S: [58, 'M54 17C44 -6 3 -6 3 24C3 56 58 42 58 73C58 106 10 108 0 80'],
  T: [64, 'M0 0H64M32 0V100'],
  U: [68, 'M0 0V66A34 34 0 0 0 68 66V0'],
  V: [72, 'M0 0L36 100L72 0'],
  W: [108, 'M0 0L28 100L54 20L80 100L108 0'],
  X: [66, 'M0 0L66 100M66 0L0 100'],
  Y: [68, 'M0 0L34 50L68 0M34 50V100'],
  Z: [64, 'M0 0H62L0 100H64'],
  '0': [64, 'M32 0C-11 0 -11 100 32 100C75 100 75 0 32 0'],
  '1': [26, 'M0 20L26 0V100'],
  '2': [62, 'M2 28C4 -10 58 -8 58 28C58 52 20 74 0 100H62'],
  '3': [60, 'M4 14C20 -8 56 -2 56 24C56 46 34 47 24 47C40 47 60 52 60 74C60 106 14 108 0 82'],
  '4': [66, 'M48 100V0L0 70H66'],
  '5': [60, 'M54 0H10L4 46C20 34 60 36 60 68C60 106 10 108 0 82'],
  '6': [60, 'M46 0C16 22 0 48 0 70A30 30 0 1 0 8 50'],
  '7': [60, 'M0 0H60L22 100'],
  '8': [56, 'M28 0A23 23 0 1 0 28 46A27 27 0 1 0 28 100A27 27 0 1 0 28 46A23 23 0 1 0 28 0'],
  '9': [60, 'M14 100C44 78 60 52 60 30A30 30 0 1 0 52 50'],
  $: [58, 'M54 17C44 -6 3 -6 3 24C3 56 58 42 58 73C58 106 10 108 0 80M29 -16V116'],
  '%': [
    88,
    'M20 0A20 20 0 1 0 20 40A20 20 0 1 0 20 0M68 60A20 20 0 1 0 68 100A20 20 0 1 0 68 60M72 0L16 100',
  ],
  '!': [0, 'M0 0V66M0 98V100'],
  '¡': [0, 'M0 0V2M0 34V100'],
  '?': [54, 'M2 24C6 -10 56 -6 54 26C52 48 28 46 28 70M28 98V100'],
  '¿': [54, 'M52 76C48 110 -2 106 0 74C2 52 26 54 26 30M26 2V0'],
  '.': [0, 'M0 99V100'],
  ',': [6, 'M6 98L0 114'],
  '-': [34, 'M0 54H34'],
  '+': [56, 'M0 52H56M28 24V80'],
  '/': [40, 'M40 0L0 100'],
  ' ': [26, ''],
};

/** Between two letters, in hundredths of the height. */
const GAP = 13;

/** Accents stand over the middle of their letter. */
const accents: Record<string, string> = {
  '\u0301': 'M-6 -18L12 -34',
  '\u0303': 'M-22 -18C-14 -34 -4 -30 0 -24S16 -16 22 -32',
  '\u0308': 'M-13 -24V-23M13 -24V-23',
};

/** The width of a line whose capitals are 100 high. */
const widthOf = (text: string, weight: number) =>
  [...text.toUpperCase().normalize('NFD')].reduce(
    (width, character) =>
      width + (character in accents ? 0 : (glyphs[character]?.[0] ?? 0) + weight + GAP),
    -GAP,
  );

/** The largest size, up to the one wished for, at which all lines stay within the width. */
export const sizeWithin = (lines: string[], size: number, within: number, weight = 15) =>
  Math.min(size, ...lines.map((text) => (within / widthOf(text, weight)) * 100));

interface Lettering {
  /** The height of the capitals. */
  size: number;
  tone: string;
  /** The width of the strokes, in hundredths of the height. */
  weight?: number;
  align?: 'left' | 'middle';
  /** The text becomes smaller to stay within this width. */
  within?: number;
}

/** A line of text whose capitals begin at the height `y`. */
export const lettering = (text: string, x: number, y: number, options: Lettering) => {
  const { size, tone, weight = 15, align = 'left', within = Number.POSITIVE_INFINITY } = options;
  const gap = weight + GAP;
  let width = 0;
  let middle = 0;
  const paths = [...text.toUpperCase().normalize('NFD')].map((character) => {
    const accent = accents[character];
    if (accent) return `<path transform="translate(${middle} 0)" d="${accent}"/>`;
    const [own, path] = glyphs[character] ?? [0, ''];
    const start = width;
    middle = start + own / 2;
    width += own + gap;
    return path && `<path transform="translate(${start} 0)" d="${path}"/>`;
  });
  const scale = sizeWithin([text], size, within, weight) / 100;
  const left = align === 'middle' ? x - ((width - gap) * scale) / 2 : x + (weight / 2) * scale;
  return `<g transform="translate(${left} ${y}) scale(${scale})" fill="none" stroke="${tone}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round">${paths.join('')}</g>`;
};
