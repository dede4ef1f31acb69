import { hashOf } from './random';

export const ONLINE_STORE_ID = 29;

export interface Store {
  id: number;
  name: string;
  lat: number;
  lng: number;
  address: string;
  schedule: string;
  telephone: string;
  image_url: string;
}

const weekdays = [
  'Lunes a domingo de 10:00 a 20:00 h',
  'Lunes a sábado de 9:30 a 20:00 h, domingo de 10:00 a 18:00 h',
];

const store = (
  id: number,
  name: string,
  lat: number,
  lng: number,
  address: string,
  areaCode: string,
): Store => ({
  id,
  name,
  lat,
  lng,
  address,
  schedule: weekdays[id % 2] ?? '',
  telephone: `${areaCode} ${String(hashOf(name))
    .padEnd(10, '4')
    .slice(0, 10 - areaCode.length)}`,
  image_url: `/tiendas/${id}.jpg`,
});

/** The online shop first, then every store that one can walk into. */
export const stores: Store[] = [
  {
    ...store(
      ONLINE_STORE_ID,
      'Tienda en línea',
      19.4326,
      -99.1332,
      'Compra desde la app y recibe en tu domicilio',
      '800',
    ),
    schedule: 'Todos los días, las 24 horas',
  },
  store(
    1,
    'Centro Histórico',
    19.4312,
    -99.1364,
    'Av. 20 de Noviembre 82, Centro, 06000 Cuauhtémoc, Ciudad de México',
    '55',
  ),
  store(
    4,
    'Ecatepec',
    19.6012,
    -99.0507,
    'Av. Insurgentes 38, San Cristóbal Centro, 55000 Ecatepec, Estado de México',
    '55',
  ),
  store(
    5,
    'Tlalnepantla',
    19.5406,
    -99.1949,
    'Av. Sor Juana Inés de la Cruz 14, Centro, 54000 Tlalnepantla, Estado de México',
    '55',
  ),
  store(
    22,
    'Iztapalapa',
    19.3579,
    -99.0925,
    'Calz. Ermita Iztapalapa 1250, San Miguel, 09360 Iztapalapa, Ciudad de México',
    '55',
  ),
  store(
    25,
    'Nezahualcóyotl',
    19.4006,
    -99.0148,
    'Av. Chimalhuacán 215, Benito Juárez, 57000 Nezahualcóyotl, Estado de México',
    '55',
  ),
  store(
    30,
    'Tacubaya',
    19.4025,
    -99.1871,
    'Av. Jalisco 180, Tacubaya, 11870 Miguel Hidalgo, Ciudad de México',
    '55',
  ),
  store(
    33,
    'Coacalco',
    19.6327,
    -99.0932,
    'Vía José López Portillo 105, Villa de las Flores, 55710 Coacalco, Estado de México',
    '55',
  ),
  store(
    98,
    'Tláhuac',
    19.2869,
    -99.0054,
    'Av. Tláhuac 5680, Santa Cecilia, 13010 Tláhuac, Ciudad de México',
    '55',
  ),
  store(
    2,
    'Guadalajara Centro',
    20.6767,
    -103.3475,
    'Av. Juárez 410, Centro, 44100 Guadalajara, Jalisco',
    '33',
  ),
  store(
    3,
    'León',
    21.1221,
    -101.6826,
    'Blvd. Adolfo López Mateos 1102, Centro, 37000 León, Guanajuato',
    '477',
  ),
  store(6, 'Puebla', 19.0437, -98.1982, 'Calle 5 de Mayo 607, Centro, 72000 Puebla, Puebla', '222'),
  store(
    7,
    'Monterrey Centro',
    25.6714,
    -100.3098,
    'Av. Benito Juárez 830 Sur, Centro, 64000 Monterrey, Nuevo León',
    '81',
  ),
  store(
    8,
    'Toluca',
    19.2893,
    -99.6557,
    'Av. Miguel Hidalgo 320 Pte., Centro, 50000 Toluca, Estado de México',
    '722',
  ),
  store(
    9,
    'Querétaro',
    20.5931,
    -100.3899,
    'Av. Corregidora 95 Nte., Centro, 76000 Querétaro, Querétaro',
    '442',
  ),
  store(10, 'Mérida', 20.9674, -89.6237, 'Calle 65 núm. 481, Centro, 97000 Mérida, Yucatán', '999'),
  store(
    11,
    'Tijuana',
    32.5332,
    -117.0382,
    'Av. Constitución 1420, Zona Centro, 22000 Tijuana, Baja California',
    '664',
  ),
  store(
    12,
    'Veracruz',
    19.2006,
    -96.1377,
    'Av. Independencia 1145, Centro, 91700 Veracruz, Veracruz',
    '229',
  ),
  store(
    13,
    'Oaxaca',
    17.0612,
    -96.7256,
    'Calle Trujano 210, Centro, 68000 Oaxaca de Juárez, Oaxaca',
    '951',
  ),
  store(
    14,
    'Morelia',
    19.7024,
    -101.1923,
    'Av. Francisco I. Madero Pte. 540, Centro, 58000 Morelia, Michoacán',
    '443',
  ),
  store(
    15,
    'Aguascalientes',
    21.8818,
    -102.2962,
    'Calle Juárez 118, Centro, 20000 Aguascalientes, Aguascalientes',
    '449',
  ),
  store(
    16,
    'San Luis Potosí',
    22.1517,
    -100.9764,
    'Calle Hidalgo 345, Centro, 78000 San Luis Potosí, S.L.P.',
    '444',
  ),
  store(
    17,
    'Chihuahua',
    28.6353,
    -106.0768,
    'Calle Libertad 512, Centro, 31000 Chihuahua, Chihuahua',
    '614',
  ),
  store(
    18,
    'Ciudad Juárez',
    31.7389,
    -106.4856,
    'Av. 16 de Septiembre 720, Centro, 32000 Juárez, Chihuahua',
    '656',
  ),
  store(
    19,
    'Hermosillo',
    29.0753,
    -110.9593,
    'Calle Matamoros 64, Centro, 83000 Hermosillo, Sonora',
    '662',
  ),
  store(
    20,
    'Culiacán',
    24.8071,
    -107.3942,
    'Av. Álvaro Obregón 288 Nte., Centro, 80000 Culiacán, Sinaloa',
    '667',
  ),
  store(
    21,
    'Villahermosa',
    17.9882,
    -92.9301,
    'Av. Francisco I. Madero 614, Centro, 86000 Centro, Tabasco',
    '993',
  ),
  store(
    23,
    'Tuxtla Gutiérrez',
    16.7528,
    -93.1157,
    'Av. Central Oriente 455, Centro, 29000 Tuxtla Gutiérrez, Chiapas',
    '961',
  ),
  store(
    24,
    'Acapulco',
    16.8497,
    -99.9081,
    'Av. Cuauhtémoc 74, Centro, 39300 Acapulco, Guerrero',
    '744',
  ),
  store(
    26,
    'Cuernavaca',
    18.9221,
    -99.2341,
    'Calle Guerrero 160, Centro, 62000 Cuernavaca, Morelos',
    '777',
  ),
  store(
    27,
    'Pachuca',
    20.1248,
    -98.7331,
    'Calle Guerrero 722, Centro, 42000 Pachuca, Hidalgo',
    '771',
  ),
  store(
    28,
    'Torreón',
    25.5394,
    -103.4572,
    'Av. Hidalgo 1255 Pte., Centro, 27000 Torreón, Coahuila',
    '871',
  ),
  store(
    31,
    'Cancún',
    21.1619,
    -86.8268,
    'Av. Tulum 32, Supermanzana 22, 77500 Benito Juárez, Quintana Roo',
    '998',
  ),
  store(
    32,
    'Tampico',
    22.2156,
    -97.8574,
    'Calle Díaz Mirón 406 Ote., Centro, 89000 Tampico, Tamaulipas',
    '833',
  ),
  store(
    34,
    'Durango',
    24.0246,
    -104.6698,
    'Calle 20 de Noviembre 902 Pte., Centro, 34000 Durango, Durango',
    '618',
  ),
  store(
    35,
    'Xalapa',
    19.5289,
    -96.9231,
    'Calle Enríquez 28, Centro, 91000 Xalapa, Veracruz',
    '228',
  ),
  store(
    36,
    'Tepic',
    21.5086,
    -104.8932,
    'Av. México 214 Nte., Centro, 63000 Tepic, Nayarit',
    '311',
  ),
  store(
    37,
    'Mexicali',
    32.6639,
    -115.4903,
    'Av. Francisco I. Madero 610, Primera Sección, 21100 Mexicali, Baja California',
    '686',
  ),
  store(
    38,
    'Zacatecas',
    22.7736,
    -102.5731,
    'Av. Hidalgo 415, Centro, 98000 Zacatecas, Zacatecas',
    '492',
  ),
  store(
    39,
    'Saltillo',
    25.4231,
    -100.9919,
    'Calle Aldama 380, Centro, 25000 Saltillo, Coahuila',
    '844',
  ),
  store(
    40,
    'Campeche',
    19.8454,
    -90.5367,
    'Calle 10 núm. 318, Centro, 24000 Campeche, Campeche',
    '981',
  ),
];

export const physicalStores = stores.filter(({ id }) => id !== ONLINE_STORE_ID);

const EARTH_RADIUS_KM = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

export const kilometresTo = (store: Store, lat: number, lng: number) => {
  const half = (from: number, to: number) => Math.sin(radians(to - from) / 2) ** 2;
  const chord =
    half(lat, store.lat) +
    Math.cos(radians(lat)) * Math.cos(radians(store.lat)) * half(lng, store.lng);
  return 2 * EARTH_RADIUS_KM * Math.asin(Math.sqrt(chord));
};
