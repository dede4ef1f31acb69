interface WarrantyStore {
  name: string;
  city: string;
  address: string;
  phones: string;
  hours: string;
}

const DAILY = 'Lunes a domingo de 10:00 a 20:00 h';
const WEEKDAYS = 'Lunes a sábado de 9:30 a 20:00 h, domingo de 10:00 a 18:00 h';

const row = (
  name: string,
  city: string,
  address: string,
  phones: string,
  hours: string,
): WarrantyStore => ({ name, city, address, phones, hours });

/** The stores that take defective goods: first those of the capital's area and the largest cities. */
export const warrantyStores = [
  row(
    'Centro Histórico',
    'Ciudad de México',
    'Av. 20 de Noviembre 82, Centro',
    '55 2364 7843',
    WEEKDAYS,
  ),
  row(
    'Ecatepec',
    'Ecatepec, Estado de México',
    'Av. Insurgentes 38, San Cristóbal Centro',
    '55 1246 4184',
    DAILY,
  ),
  row(
    'Tlalnepantla',
    'Tlalnepantla, Estado de México',
    'Av. Sor Juana Inés de la Cruz 14, Centro',
    '55 1923 0390',
    WEEKDAYS,
  ),
  row(
    'Iztapalapa',
    'Ciudad de México',
    'Calz. Ermita Iztapalapa 1250, San Miguel',
    '55 2043 6968',
    DAILY,
  ),
  row(
    'Nezahualcóyotl',
    'Nezahualcóyotl, Estado de México',
    'Av. Chimalhuacán 215, Benito Juárez',
    '55 1107 7270',
    WEEKDAYS,
  ),
  row('Tacubaya', 'Ciudad de México', 'Av. Jalisco 180, Tacubaya', '55 1648 2520', DAILY),
  row(
    'Coacalco',
    'Coacalco, Estado de México',
    'Vía José López Portillo 105, Villa de las Flores',
    '55 1097 5884',
    WEEKDAYS,
  ),
  row('Tláhuac', 'Ciudad de México', 'Av. Tláhuac 5680, Santa Cecilia', '55 3339 0227', DAILY),
  row(
    'Guadalajara Centro',
    'Guadalajara, Jalisco',
    'Av. Juárez 410, Centro',
    '33 1192 4723',
    DAILY,
  ),
  row(
    'León',
    'León, Guanajuato',
    'Blvd. Adolfo López Mateos 1102, Centro',
    '477 339 7657',
    WEEKDAYS,
  ),
  row('Puebla', 'Puebla, Puebla', 'Calle 5 de Mayo 607, Centro', '222 374 6011', DAILY),
  row(
    'Monterrey Centro',
    'Monterrey, Nuevo León',
    'Av. Benito Juárez 830 Sur, Centro',
    '81 3613 7289',
    WEEKDAYS,
  ),
  row(
    'Toluca',
    'Toluca, Estado de México',
    'Av. Miguel Hidalgo 320 Pte., Centro',
    '722 297 5870',
    DAILY,
  ),
];

export const newerWarrantyStores = [
  row(
    'Querétaro',
    'Querétaro, Querétaro',
    'Av. Corregidora 95 Nte., Centro',
    '442 367 8990',
    WEEKDAYS,
  ),
  row('Mérida', 'Mérida, Yucatán', 'Calle 65 núm. 481, Centro', '999 400 8595', DAILY),
  row(
    'Tijuana',
    'Tijuana, Baja California',
    'Av. Constitución 1420, Zona Centro',
    '664 307 0260',
    WEEKDAYS,
  ),
  row('Veracruz', 'Veracruz, Veracruz', 'Av. Independencia 1145, Centro', '229 977 7311', DAILY),
];
