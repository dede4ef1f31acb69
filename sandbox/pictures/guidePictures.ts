/*
 * Draws the pictures for the shop's help texts from small tables of words and paths.
 * `guidePicture` tries two exact names, then the line drawings, then the numbered steps of the
 * guide, and gives undefined when none fits, so that its caller can look elsewhere. Words and
 * layout are kept apart: a step is a plain `Screen` record that `drawStep` lays out, and the table
 * of incidents is laid out by row and column in the same way. The tables are only read, so several
 * steps can share one list.
 */
import { lookUp } from '../data/lookUp';
import { lettering } from './lettering';
import { circle, group, lighter, line, rectangle } from './paint';
import type { Drawn } from './productPicture';

const INK = '#342f32';
const PINK = '#cb257c';
/**
 * Outlines the rows that are not marked and fills their dots.
 */
const GREY = '#e3e4e6';

/**
 * One step of the guide as plain data. Nothing in it is a measure; `drawStep` works out the places
 * from the order of the rows.
 */
interface Screen {
  title: string;
  /**
   * Four rows are the most that fit above a button: the fourth ends at 148 + 3 * 78 + 62 = 444,
   * while a fifth would run from 460 to 522 and meet the button at 510.
   */
  rows: string[];
  /** What the step is about; the row of that name stands out, or a button below does. */
  marked: string;
  /**
   * Left out for the app's screens, and undefined then counts as false when the header is chosen.
   */
  isWebsite?: boolean;
}

const inApp = (title: string, rows: string[], marked: string): Screen => ({ title, rows, marked });
/**
 * Builds on `inApp` and adds the flag, so both kinds of step keep the same shape.
 */
const onWebsite = (title: string, rows: string[], marked: string): Screen => ({
  ...inApp(title, rows, marked),
  isWebsite: true,
});

/**
 * These lists are shared between the app's steps and the website's, so an edit shows in both
 * halves of the guide.
 */
const person = ['Nombre', 'Apellido', 'Teléfono', 'Correo'];
const address = ['Código postal', 'Colonia', 'Calle', 'Número'];
const clients = ['Lupita Hernández', 'Carmen Ruiz', 'Rosa Medina'];
/**
 * Steps 5 and 15 mark the last of these by its text. If it is reworded here alone, the row loses
 * its highlight and the old words turn up on a button.
 */
const deliveries = ['A domicilio', 'En tienda', 'A mi cliente'];

/** The steps of sending an order to a member's client, in the guide's order. */
const steps: Screen[] = [
  inApp('Vender', ['Mi margen', 'Catálogos', 'Mis clientes', 'Credencial'], 'Mis clientes'),
  inApp('Mis clientes', clients, 'Agregar cliente'),
  inApp('Datos del cliente', person, 'Continuar'),
  inApp('Dirección', address, 'Guardar'),
  inApp('Entrega', deliveries, 'A mi cliente'),
  inApp('Elige a tu cliente', clients, 'Carmen Ruiz'),
  onWebsite('Mi cuenta', ['Mis pedidos', 'Mi saldo', 'Ventas'], 'Ventas'),
  onWebsite('Ventas', ['Mi margen', 'Mis clientes'], 'Mis clientes'),
  onWebsite('Mis clientes', clients, 'Carmen Ruiz'),
  onWebsite('Mis clientes', clients, 'Agregar cliente'),
  onWebsite('Datos del cliente', person, 'Guardar'),
  onWebsite('Mis clientes', ['Carmen Ruiz', 'Rosa Medina', 'Teresa Luna'], 'Teresa Luna'),
  onWebsite('Teresa Luna', ['Sin direcciones'], 'Agregar dirección'),
  onWebsite('Dirección', address, 'Guardar'),
  onWebsite('Entrega', deliveries, 'A mi cliente'),
  onWebsite('Pago', ['Tarjeta', 'Efectivo', 'Saldo'], 'Pagar'),
];

/**
 * Spans 24 to 306 on a screen 330 wide, so the text is centred on 165. Its place is fixed and does
 * not follow the number of rows.
 */
const button = (text: string) =>
  rectangle(24, 510, 282, 52, PINK, 'rx="26"') +
  lettering(text, 165, 528, { size: 16, tone: '#ffffff', align: 'middle', within: 240 });

/**
 * Paints the header, the title, the rows and then, if `marked` names no row, a button with that
 * text. The website has a dark bar with a white address field, the app a pale one with the name at
 * the left.
 */
const drawStep = ({ title, rows, marked, isWebsite }: Screen): Drawn => ({
  width: 330,
  height: 600,
  content: [
    rectangle(0, 0, 330, 600, '#ffffff'),
    rectangle(0, 0, 330, 64, isWebsite ? INK : lighter(PINK, 0.85)),
    isWebsite
      ? rectangle(20, 18, 290, 28, '#ffffff', 'rx="14"') +
        lettering('Corvessa', 165, 26, { size: 12, tone: INK, align: 'middle' })
      : lettering('Corvessa', 24, 24, { size: 16, tone: PINK }),
    lettering(title, 24, 96, { size: 20, tone: INK, weight: 17, within: 282 }),
    ...rows.map((row, at) => {
      // Rows are 62 high and 78 apart, which leaves gaps of 16. The third row starts at 148 + 2 *
      // 78 = 304.
      const y = 148 + at * 78;
      // The comparison is exact, accents and capitals included, and agrees with the `includes`
      // test that decides on the button.
      const isMarked = row === marked;
      // The outline is a second rectangle without a fill, so the border can grow from 2 to 4 for
      // the marked row without moving anything. The text starts at 82 and may take 205, ending by
      // 287, inside the row's edge at 306.
      return [
        rectangle(24, y, 282, 62, isMarked ? lighter(PINK, 0.85) : '#ffffff', 'rx="12"'),
        rectangle(
          24,
          y,
          282,
          62,
          'none',
          `rx="12" stroke="${isMarked ? PINK : GREY}" stroke-width="${isMarked ? 4 : 2}"`,
        ),
        circle(54, y + 31, 12, isMarked ? PINK : GREY),
        lettering(row, 82, y + 24, { size: 14, tone: INK, within: 205 }),
      ].join('');
    }),
    rows.includes(marked) ? '' : button(marked),
  ].join(''),
});

/**
 * The first row is the head. Six rows of 80 make up the picture's height of 480, so a row more or
 * less needs another height in `incidentsTable`.
 */
const incidents = [
  ['Motivo', 'A quién acudir', 'Respuesta'],
  ['Paquete dañado', 'Centro de ayuda', '2 días hábiles'],
  ['Faltan productos', 'Centro de ayuda', '3 días hábiles'],
  ['Pedido no entregado', 'Mensajería', '5 días hábiles'],
  ['Producto equivocado', 'Centro de ayuda', '5 días hábiles'],
  ['Cargo no reconocido', 'Tu banco', '10 días hábiles'],
];

const incidentsTable = (): Drawn => ({
  width: 900,
  height: 480,
  content: incidents
    .map((row, at) => {
      const y = at * 80;
      const isHead = at === 0;
      // The head is row 0 and is settled first; after it rows 1, 3 and 5 are white and rows 2 and
      // 4 are tinted.
      const ground = isHead ? PINK : at % 2 ? '#ffffff' : '#f5f5f5';
      // Columns are 300 wide. The second starts its text at 324 and may fill 255, up to 579, which
      // keeps 21 clear before the third column.
      return (
        rectangle(0, y, 900, 80, ground) +
        row
          .map((cell, column) =>
            lettering(cell, 24 + column * 300, y + 30, {
              size: 19,
              tone: isHead ? '#ffffff' : INK,
              within: 255,
            }),
          )
          .join('')
      );
    })
    .join(''),
});

/**
 * The cap's lower part follows the board's edge 10 below it, so a pale gap parts the two. The
 * tassel hangs from the board's right corner at 372 156; moving the board means moving the line
 * and the knob too.
 */
const academyLogo = (): Drawn => ({
  width: 450,
  height: 450,
  content: [
    circle(225, 225, 220, lighter(PINK, 0.88)),
    '<path d="M225 92 L372 156 L225 220 L78 156 Z" fill="#cb257c"/>',
    '<path d="M138 192 V252 C170 286 280 286 312 252 V192 L225 230 Z" fill="#901f5a"/>',
    line('M372 156 V240', PINK, 8),
    circle(372, 250, 13, PINK),
    lettering('Academia', 225, 306, { size: 30, tone: INK, align: 'middle', within: 260 }),
    lettering('Corvessa', 225, 354, { size: 30, tone: PINK, align: 'middle', within: 240 }),
  ].join(''),
});

/** Small line drawings, on a field of 48. */
const signs: Record<string, string> = {
  'probador-virtual': 'M24 14a5 5 0 1 1 4 5c-3 1-4 2-4 5L6 36h36L24 24',
  'catalogos-con-precios': 'M8 8h26v32H8zM34 14h6v32H16M15 17h12M15 24h12M15 31h7',
  'tienda-personalizada':
    'M6 20l4-12h28l4 12M6 20a6 6 0 0 0 12 0 6 6 0 0 0 12 0 6 6 0 0 0 12 0M10 27v14h28V27M20 41V31h8v10',
  credito: 'M5 11h38v26H5zM5 19h38M11 30h10',
  pantalla: 'M4 8h40v26H4zM16 42h16M24 34v8',
  celular: 'M14 4h20v40H14zM21 38h6',
  licuadora: 'M13 5h22l-4 24H17zM15 29h18l3 14H12zM35 9h6v12h-8M24 35v2',
  regalo:
    'M5 16h38v9H5zM8 25h32v18H8zM24 16v27M24 16C12 16 12 5 18 5c4 0 6 6 6 11 0-5 2-11 6-11 6 0 6 11-6 11',
};

/**
 * Scaling by 2.5 makes the field of 48 into 120, and the shift of 60 centres it in 240. The line's
 * width grows as well, from 2.6 to 6.5.
 */
const sign = (d: string): Drawn => ({
  width: 240,
  height: 240,
  content:
    circle(120, 120, 118, lighter(PINK, 0.88)) +
    group('translate(60 60) scale(2.5)', line(d, PINK, 2.6)),
});

/** The pictures in the texts about the shop. */
export const guidePicture = (name: string): Drawn | undefined => {
  if (name === 'atencion/incidencias') return incidentsTable();
  if (name === 'academia-corvessa/logo') return academyLogo();
  // Takes off one leading folder if there is one, so `novedades/credito`, `premios/credito` and
  // plain `credito` give the same drawing.
  const drawing = lookUp(signs, name.replace(/^(novedades|premios)\//, ''));
  if (drawing) return sign(drawing);
  // Names count from 1 and the array from 0: `envio-domicilio-cliente/7` reads index 6. A name
  // that doesn't match becomes NaN, and 0 or 17 falls outside the sixteen steps; in each case the
  // lookup gives undefined.
  const step = steps[Number(name.match(/^envio-domicilio-cliente\/(\d+)$/)?.[1]) - 1];
  return step && drawStep(step);
};
