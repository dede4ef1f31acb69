const names = [
  'firstParam',
  'secondParam',
  'thirdParam',
  'forthParam',
  'fifthParam',
  'sixthParam',
  'seventhParam',
] as const;

/** A landing page's address, piece by piece, as links into the app name it. */
export type LandingSegments = { [Name in (typeof names)[number]]?: string };

/** Of "/lp/marcas/tirelle", the pieces after the first. */
export const toLandingSegments = (path: string): LandingSegments => {
  const [, ...pieces] = path.split('/').filter(Boolean);
  return Object.fromEntries(pieces.map((piece, position) => [names[position], piece]));
};

export const toLandingPath = (segments: LandingSegments): string | undefined =>
  segments.firstParam && ['/lp', ...names.map((name) => segments[name])].filter(Boolean).join('/');
