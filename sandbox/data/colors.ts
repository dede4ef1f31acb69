/** The names of the assortment's colours, as the facets show them, with the tone that is drawn. */
export const colors = {
  NEGRO: '#26262a',
  BLANCO: '#f3f1ec',
  ROJO: '#b8242f',
  VINO: '#6d2033',
  ROSA: '#e8a9b9',
  FUCSIA: '#cf2f7b',
  AZUL: '#2f5ea8',
  MARINO: '#222f52',
  CELESTE: '#9cc4e2',
  VERDE: '#3d7558',
  OLIVO: '#6c6c42',
  BEIGE: '#d8c2a2',
  CAFÉ: '#6b442c',
  MIEL: '#b4742f',
  CAMEL: '#c2945d',
  GRIS: '#8b8f97',
  PLATA: '#c3c8d0',
  ORO: '#cda349',
  LILA: '#b7a2d4',
  AMARILLO: '#eac044',
  CORAL: '#ec7c69',
  NUDE: '#dfb79b',
  MEZCLILLA: '#47688f',
  'AZUL CLARO': '#86a7c8',
} as const;

export type ColorName = keyof typeof colors;

export const bright = [
  'ROJO',
  'AZUL',
  'FUCSIA',
  'VERDE',
  'AMARILLO',
  'BLANCO',
  'NEGRO',
  'GRIS',
  'MARINO',
  'CELESTE',
  'CORAL',
] satisfies ColorName[];
export const leather = ['NEGRO', 'CAFÉ', 'MIEL', 'CAMEL', 'VINO', 'MARINO'] satisfies ColorName[];
export const elegant = [
  'NEGRO',
  'NUDE',
  'ROJO',
  'ORO',
  'PLATA',
  'VINO',
  'BEIGE',
  'ROSA',
  'BLANCO',
] satisfies ColorName[];
export const soft = [
  'ROSA',
  'LILA',
  'BLANCO',
  'CELESTE',
  'BEIGE',
  'CORAL',
  'VERDE',
  'NEGRO',
  'VINO',
  'OLIVO',
] satisfies ColorName[];
export const denim = ['MEZCLILLA', 'AZUL CLARO', 'MARINO', 'NEGRO', 'GRIS'] satisfies ColorName[];
export const metal = ['ORO', 'PLATA', 'ROSA'] satisfies ColorName[];
