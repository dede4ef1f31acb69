/*
 * Holds the wording, colours and products of the campaign pictures and category tiles as plain
 * data. The row helper turns a compact list of arguments into a Campaign, while the tiles are
 * written out as objects because they have a link and a single model. Both describe what is
 * pictured through Model, so a drawing, department or colour that its type doesn't know fails to
 * compile.
 */
import type { ColorName } from './colors';
import type { Department, Drawing } from './productKinds';

/** A product that stands in a campaign's picture. */
export interface Model {
  /**
   * The only thing a model must have. The entries below add a department or a colour, never both,
   * and some, like the dress of velmora-days, add neither.
   */
  drawing: Drawing;
  department?: Department;
  color?: ColorName;
}

/**
 * Slugs have to stay distinct among the campaigns, since two with the same one would name the same
 * pictures.
 */
export interface Campaign {
  /** Names its pictures. */
  slug: string;
  /** A small line over the headline. */
  lead: string;
  /**
   * The headline in pieces, in reading order: 'Pasos' and then 'que enamoran'. The entries below
   * have two, though the type allows other lengths.
   */
  headline: string[];
  call: string;
  /**
   * A pair, so a campaign with a single colour doesn't compile; a tile has just one tone.
   */
  ground: [string, string];
  /**
   * One or two in the entries below; the app's campaign has a single shoe.
   */
  models: Model[];
}

/**
 * Mind the order of the arguments: slug, lead and call are all strings, and a headline of two
 * pieces also fits the type of ground, so the compiler doesn't notice when they are swapped.
 */
const row = (
  slug: string,
  lead: string,
  headline: string[],
  call: string,
  ground: [string, string],
  models: Model[],
): Campaign => ({ slug, lead, headline, call, ground, models });

export const campaigns: Campaign[] = [
  row(
    'nueva-temporada',
    'Nueva temporada',
    ['Pasos', 'que enamoran'],
    'Conoce lo nuevo',
    ['#f7d9de', '#e79fb2'],
    [
      { drawing: 'pump', color: 'ROJO' },
      { drawing: 'bag', color: 'VINO' },
    ],
  ),
  row(
    'tenis',
    'Para todos los días',
    ['Tenis', 'sin pausa'],
    'Ver tenis',
    ['#d6e8f5', '#7fb2da'],
    [
      { drawing: 'runner', color: 'AZUL' },
      { drawing: 'canvas', color: 'AMARILLO' },
    ],
  ),
  row(
    'brivora',
    'Festival de ventas',
    ['Brivora', '2026'],
    'Conoce tu meta',
    ['#1b497e', '#cb257c'],
    [
      { drawing: 'ankleBoot', color: 'CAMEL' },
      { drawing: 'runner', color: 'ROSA' },
    ],
  ),
  row(
    'envio-a-clientes',
    'Tú vendes, nosotros entregamos',
    ['Envíos', 'a tu cliente'],
    'Cómo funciona',
    ['#d9ecd9', '#8fc49a'],
    [
      { drawing: 'bag', color: 'MIEL' },
      { drawing: 'ballerina', color: 'ROJO' },
    ],
  ),
  row(
    'velmora-days',
    'Solo por unos días',
    ['Velmora', 'Days'],
    'Aprovecha',
    ['#cb257c', '#7d1450'],
    [{ drawing: 'heeledSandal', color: 'ORO' }, { drawing: 'dress' }],
  ),
  row(
    'ultima-oportunidad',
    'Outlet',
    ['Última', 'oportunidad'],
    'Hasta 45% menos',
    ['#2b2f45', '#171a2b'],
    [{ drawing: 'ankleBoot', color: 'MIEL' }, { drawing: 'jacket' }],
  ),
  row(
    'gana-con-tu-catalogo',
    'Hazte socia',
    ['Gana con', 'tu catálogo'],
    'Afíliate hoy',
    ['#ffe3b8', '#f2a65a'],
    [
      { drawing: 'bag', color: 'CAMEL' },
      { drawing: 'ballerina', color: 'NEGRO' },
    ],
  ),
  row(
    'mezclilla',
    'Básicos que duran',
    ['Todo va con', 'mezclilla'],
    'Ver jeans',
    ['#e5ecf3', '#a3bdd6'],
    [
      { drawing: 'jeans', color: 'MEZCLILLA' },
      { drawing: 'court', color: 'BLANCO' },
    ],
  ),
  row(
    'regreso-a-clases',
    'Para los peques',
    ['Regreso', 'a clases'],
    'Ver infantil',
    ['#fdf0b5', '#f3c94d'],
    [
      { drawing: 'backpack', color: 'ROJO' },
      { drawing: 'runner', department: 'NIÑO' },
    ],
  ),
  row(
    'joyeria',
    'El toque final',
    ['Detalles', 'que brillan'],
    'Ver joyería',
    ['#efe6da', '#cdb291'],
    [
      { drawing: 'watch', color: 'ORO' },
      { drawing: 'earrings', color: 'ORO' },
    ],
  ),
  row(
    'app',
    'Aprende a usarla',
    ['Conoce', 'tu app'],
    'Ver los videos',
    ['#e6d8f3', '#a98bc9'],
    [{ drawing: 'highTop', color: 'NEGRO' }],
  ),
  row(
    'credito',
    'Compra hoy',
    ['Paga a tu', 'ritmo'],
    'Solicita tu crédito',
    ['#d6efe0', '#6fb68d'],
    [{ drawing: 'loafer', department: 'CABALLERO' }, { drawing: 'belt' }],
  ),
];

/** The tiles that lead to a part of the assortment. */
export const categoryTiles: {
  slug: string;
  title: string;
  tone: string;
  /**
   * Only illustrates the tile and doesn't narrow the link: ropa shows a dress for DAMA but leads
   * to clothing of every department.
   */
  model: Model;
  /**
   * A search path whose filters vary: dama and caballero ask for a department and the division
   * CALZADO, ninas and ninos for a department alone, ropa and accesorios for a division alone.
   */
  link: string;
}[] = [
  {
    slug: 'dama',
    title: 'Dama',
    tone: '#f4d3da',
    model: { drawing: 'heeledSandal', department: 'DAMA' },
    link: '/buscar?department=DAMA&division=CALZADO',
  },
  {
    slug: 'caballero',
    title: 'Caballero',
    tone: '#cfdeeb',
    model: { drawing: 'oxford', department: 'CABALLERO' },
    link: '/buscar?department=CABALLERO&division=CALZADO',
  },
  {
    slug: 'ninas',
    title: 'Niñas',
    tone: '#e8dbf2',
    model: { drawing: 'ballerina', department: 'NIÑA' },
    link: '/buscar?department=NIÑA',
  },
  {
    slug: 'ninos',
    title: 'Niños',
    tone: '#fae8b4',
    model: { drawing: 'runner', department: 'NIÑO' },
    link: '/buscar?department=NIÑO',
  },
  {
    slug: 'ropa',
    title: 'Ropa',
    tone: '#d9eadb',
    model: { drawing: 'dress', department: 'DAMA' },
    link: '/buscar?division=ROPA',
  },
  {
    slug: 'accesorios',
    title: 'Accesorios',
    tone: '#efdfcc',
    model: { drawing: 'bag' },
    link: '/buscar?division=JOYERIA Y ACCESORIOS',
  },
];
