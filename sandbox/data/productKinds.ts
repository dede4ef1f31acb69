/*
 * Holds the vocabulary of the assortment: the kinds of products with their divisions, departments,
 * materials, colours and price ranges, and beside them the brands and model names. Kinds are
 * written as compact rows, grouped by division, and kindsOf turns the rows into objects, filling
 * in the division and its usual sizes. Everything is built once when the module loads, and it is
 * plain data without any choice made yet.
 */
import { bright, type ColorName, denim, elegant, leather, metal, soft } from './colors';

/**
 * These exact strings reach the answers, where the short form of a product sends the same one as
 * both its gender and its department. The search filters use them as values too.
 */
export type Department =
  'DAMA' | 'CABALLERO' | 'NIÑA' | 'NIÑO' | 'JUNIORS' | 'TEENS' | 'UNISEX' | 'BEBA' | 'BEBE';

/** What the picture service can draw. */
export type Drawing =
  | 'court'
  | 'runner'
  | 'canvas'
  | 'highTop'
  | 'pump'
  | 'heeledSandal'
  | 'flatSandal'
  | 'ankleBoot'
  | 'longBoot'
  | 'ballerina'
  | 'loafer'
  | 'oxford'
  | 'dress'
  | 'blouse'
  | 'shirt'
  | 'tee'
  | 'jacket'
  | 'hoodie'
  | 'sweater'
  | 'jeans'
  | 'skirt'
  | 'bag'
  | 'backpack'
  | 'watch'
  | 'earrings'
  | 'necklace'
  | 'belt'
  | 'paper';

/**
 * Describes a range of possible products. Departments, materials and colours are lists here,
 * whereas a finished product carries one of each.
 */
export interface ProductKind {
  noun: string;
  /**
   * Also read outside of drawing: the product attributes state two pieces for earrings and no
   * number for anything else.
   */
  drawing: Drawing;
  /**
   * A plain string, so the compiler doesn't catch a misspelling. Other modules compare it
   * literally: CALZADO decides on four pictures, a sole and a spin view, and the price lists
   * select their products by it.
   */
  division: string;
  category: string;
  subcategory: string;
  departments: Department[];
  materials: string[];
  colors: ColorName[];
  /** What customers pay, from and to. */
  price: [number, number];
  /**
   * Names a way of sizing, not the sizes themselves.
   */
  sizes: 'shoes' | 'letters' | 'waist' | 'one';
}

/**
 * Position alone gives a value its meaning. The noun, category and subcategory are all strings, so
 * swapping two of them still compiles and only shows up in the data. The sizes come last because
 * only a final element can be left out.
 */
type Row = [
  noun: string,
  drawing: Drawing,
  category: string,
  subcategory: string,
  departments: Department[],
  materials: string[],
  colors: ColorName[],
  price: [number, number],
  sizes?: ProductKind['sizes'],
];

/**
 * Keeps the order of the rows and uses a row's own sizes before the usual ones: the jeans say
 * waist, while the other clothes fall back to letters. Lists are passed on without copying, so all
 * kinds with the bright palette share one array, and changing it through one kind would change it
 * for the others.
 */
const kindsOf = (division: string, usualSizes: ProductKind['sizes'], rows: Row[]): ProductKind[] =>
  rows.map(
    ([noun, drawing, category, subcategory, departments, materials, palette, price, sizes]) => ({
      noun,
      drawing,
      division,
      category,
      subcategory,
      departments,
      materials,
      colors: palette,
      price,
      sizes: sizes ?? usualSizes,
    }),
  );

/**
 * Kinds of one division stay together, in the order shoes, clothes, accessories. In a new row the
 * lower price goes first, and a palette can be an imported one or a list written in place. The
 * division given to each group must match a key of the brands below, letter for letter, including
 * JOYERIA without its accent.
 */
export const productKinds: ProductKind[] = [
  ...kindsOf('CALZADO', 'shoes', [
    [
      'Tenis casual',
      'court',
      'TENIS',
      'CASUAL',
      ['DAMA', 'CABALLERO'],
      ['PIEL', 'SINTÉTICO'],
      ['BLANCO', 'NEGRO', 'BEIGE', 'ROSA', 'MARINO', 'GRIS'],
      [599, 1299],
    ],
    [
      'Tenis deportivo',
      'runner',
      'TENIS',
      'DEPORTIVO',
      ['DAMA', 'CABALLERO', 'NIÑA', 'NIÑO'],
      ['MALLA', 'TEXTIL'],
      bright,
      [549, 1599],
    ],
    [
      'Tenis de lona',
      'canvas',
      'TENIS',
      'URBANO',
      ['DAMA', 'CABALLERO', 'JUNIORS'],
      ['LONA'],
      bright,
      [349, 799],
    ],
    [
      'Tenis bota',
      'highTop',
      'TENIS',
      'BOTA',
      ['TEENS', 'NIÑO'],
      ['LONA', 'SINTÉTICO'],
      bright,
      [449, 999],
    ],
    [
      'Zapatilla',
      'pump',
      'ZAPATILLAS',
      'TACÓN ALTO',
      ['DAMA'],
      ['CHAROL', 'PIEL', 'GAMUZA'],
      elegant,
      [499, 1099],
    ],
    [
      'Sandalia de tacón',
      'heeledSandal',
      'SANDALIAS',
      'TACÓN',
      ['DAMA'],
      ['SINTÉTICO', 'SATÍN', 'CHAROL'],
      elegant,
      [449, 999],
    ],
    [
      'Sandalia',
      'flatSandal',
      'SANDALIAS',
      'PISO',
      ['DAMA', 'NIÑA'],
      ['PIEL', 'SINTÉTICO'],
      ['CAMEL', 'NEGRO', 'ORO', 'BLANCO', 'CORAL', 'MIEL'],
      [299, 699],
    ],
    [
      'Botín',
      'ankleBoot',
      'BOTAS',
      'BOTÍN',
      ['DAMA', 'CABALLERO'],
      ['PIEL', 'GAMUZA'],
      leather,
      [749, 1699],
    ],
    [
      'Bota larga',
      'longBoot',
      'BOTAS',
      'LARGA',
      ['DAMA'],
      ['PIEL', 'GAMUZA', 'CHAROL'],
      leather,
      [999, 2199],
    ],
    [
      'Balerina',
      'ballerina',
      'FLATS',
      'BALERINA',
      ['DAMA', 'NIÑA'],
      ['PIEL', 'CHAROL', 'GAMUZA'],
      elegant,
      [299, 699],
    ],
    [
      'Mocasín',
      'loafer',
      'ZAPATOS',
      'MOCASÍN',
      ['DAMA', 'CABALLERO'],
      ['PIEL', 'GAMUZA'],
      leather,
      [549, 1299],
    ],
    [
      'Zapato de vestir',
      'oxford',
      'ZAPATOS',
      'VESTIR',
      ['CABALLERO', 'NIÑO'],
      ['PIEL', 'CHAROL'],
      ['NEGRO', 'CAFÉ', 'MIEL', 'VINO'],
      [599, 1499],
    ],
  ]),
  ...kindsOf('ROPA', 'letters', [
    [
      'Vestido',
      'dress',
      'VESTIDOS',
      'CASUAL',
      ['DAMA', 'NIÑA'],
      ['VISCOSA', 'SATÍN', 'ALGODÓN'],
      soft,
      [399, 1199],
    ],
    ['Blusa', 'blouse', 'BLUSAS', 'MANGA LARGA', ['DAMA'], ['GASA', 'VISCOSA'], soft, [249, 599]],
    [
      'Camisa',
      'shirt',
      'CAMISAS',
      'MANGA LARGA',
      ['CABALLERO', 'NIÑO'],
      ['ALGODÓN', 'LINO'],
      ['BLANCO', 'CELESTE', 'MARINO', 'ROSA', 'GRIS', 'NEGRO', 'OLIVO'],
      [299, 799],
    ],
    [
      'Playera',
      'tee',
      'PLAYERAS',
      'MANGA CORTA',
      ['DAMA', 'CABALLERO', 'NIÑA', 'NIÑO'],
      ['ALGODÓN'],
      bright,
      [149, 399],
    ],
    [
      'Chamarra',
      'jacket',
      'CHAMARRAS',
      'CASUAL',
      ['DAMA', 'CABALLERO'],
      ['MEZCLILLA', 'NYLON', 'PIEL'],
      ['NEGRO', 'MEZCLILLA', 'OLIVO', 'CAMEL', 'VINO', 'MARINO'],
      [599, 1899],
    ],
    [
      'Sudadera',
      'hoodie',
      'SUDADERAS',
      'CON GORRO',
      ['TEENS', 'CABALLERO'],
      ['ALGODÓN'],
      bright,
      [349, 899],
    ],
    [
      'Suéter',
      'sweater',
      'SUÉTERES',
      'CUELLO REDONDO',
      ['DAMA'],
      ['ACRÍLICO', 'LANA'],
      soft,
      [329, 799],
    ],
    [
      'Jeans',
      'jeans',
      'PANTALONES',
      'MEZCLILLA',
      ['DAMA', 'CABALLERO', 'JUNIORS'],
      ['MEZCLILLA'],
      denim,
      [399, 999],
      'waist',
    ],
    [
      'Falda',
      'skirt',
      'FALDAS',
      'MIDI',
      ['DAMA'],
      ['VISCOSA', 'SATÍN', 'MEZCLILLA'],
      soft,
      [299, 699],
    ],
  ]),
  ...kindsOf('JOYERIA Y ACCESORIOS', 'one', [
    [
      'Bolsa',
      'bag',
      'BOLSAS',
      'DE MANO',
      ['DAMA'],
      ['PIEL', 'SINTÉTICO'],
      ['NEGRO', 'CAMEL', 'VINO', 'BEIGE', 'ROSA', 'VERDE'],
      [399, 1299],
    ],
    ['Mochila', 'backpack', 'BOLSAS', 'MOCHILA', ['UNISEX'], ['LONA', 'NYLON'], bright, [349, 899]],
    [
      'Reloj',
      'watch',
      'RELOJES',
      'ANÁLOGO',
      ['DAMA', 'CABALLERO'],
      ['ACERO', 'PIEL'],
      ['ORO', 'PLATA', 'NEGRO', 'CAFÉ'],
      [499, 1999],
    ],
    [
      'Aretes',
      'earrings',
      'JOYERÍA',
      'ARETES',
      ['DAMA'],
      ['CHAPA DE ORO', 'PLATA .925'],
      metal,
      [149, 599],
    ],
    [
      'Collar',
      'necklace',
      'JOYERÍA',
      'COLLARES',
      ['DAMA'],
      ['CHAPA DE ORO', 'PLATA .925'],
      metal,
      [199, 899],
    ],
    ['Cinturón', 'belt', 'ACCESORIOS', 'CINTURONES', ['CABALLERO'], ['PIEL'], leather, [199, 499]],
  ]),
];

/**
 * Keyed by the division strings of the kinds; a division without an entry here would look up
 * undefined. NORVIA and BRUVANTE each appear under two divisions, so a brand alone doesn't tell
 * the division of a product.
 */
export const brands: Record<string, string[]> = {
  CALZADO: ['TIRELLE', 'PASOLINDO', 'KORDANO', 'ZANCARIA', 'NORVIA', 'BRUVANTE', 'ANDARELA'],
  ROPA: ['LUMEVA', 'SOLENNIA', 'HILARIEL', 'TRAMALUZ', 'NORVIA'],
  'JOYERIA Y ACCESORIOS': ['OSTRELLA', 'MARUVIA', 'BRUVANTE'],
};

/**
 * No name belongs to a division or a kind, and none occurs twice. Some have accents, such as Ámbar
 * and Río, so code that makes addresses or file names from them has to handle those letters.
 */
export const modelNames = [
  'Nerea',
  'Sierra',
  'Lumbre',
  'Cala',
  'Brisa',
  'Duna',
  'Ámbar',
  'Celaya',
  'Olmo',
  'Marea',
  'Jade',
  'Tulum',
  'Alba',
  'Nogal',
  'Pimienta',
  'Aura',
  'Ceiba',
  'Lluvia',
  'Roble',
  'Siena',
  'Lirio',
  'Cobre',
  'Zafiro',
  'Mezquite',
  'Rocío',
  'Trigo',
  'Dalia',
  'Arena',
  'Cenote',
  'Perla',
  'Bambú',
  'Laurel',
  'Canela',
  'Nube',
  'Río',
  'Selva',
  'Amapola',
  'Faro',
  'Granate',
  'Cometa',
];
