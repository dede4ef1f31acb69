import { choicesOf } from './random';

/** State, its capital region's working days until an order arrives, and its cities with their first code. */
const states: [
  name: string,
  days: number,
  cities: [city: string, municipality: string, first: number][],
][] = [
  [
    'Aguascalientes',
    3,
    [
      ['Aguascalientes', 'Aguascalientes', 20000],
      ['Jesús María', 'Jesús María', 20900],
    ],
  ],
  [
    'Baja California',
    6,
    [
      ['Tijuana', 'Tijuana', 22000],
      ['Mexicali', 'Mexicali', 21000],
      ['Ensenada', 'Ensenada', 22800],
    ],
  ],
  [
    'Baja California Sur',
    7,
    [
      ['La Paz', 'La Paz', 23000],
      ['Cabo San Lucas', 'Los Cabos', 23450],
    ],
  ],
  [
    'Campeche',
    6,
    [
      ['San Francisco de Campeche', 'Campeche', 24000],
      ['Ciudad del Carmen', 'Carmen', 24100],
    ],
  ],
  [
    'Coahuila de Zaragoza',
    4,
    [
      ['Saltillo', 'Saltillo', 25000],
      ['Torreón', 'Torreón', 27000],
    ],
  ],
  [
    'Colima',
    5,
    [
      ['Colima', 'Colima', 28000],
      ['Manzanillo', 'Manzanillo', 28200],
    ],
  ],
  [
    'Chiapas',
    6,
    [
      ['Tuxtla Gutiérrez', 'Tuxtla Gutiérrez', 29000],
      ['Tapachula', 'Tapachula', 30700],
    ],
  ],
  [
    'Chihuahua',
    5,
    [
      ['Chihuahua', 'Chihuahua', 31000],
      ['Ciudad Juárez', 'Juárez', 32000],
    ],
  ],
  [
    'Ciudad de México',
    2,
    [
      ['Ciudad de México', 'Cuauhtémoc', 6000],
      ['Ciudad de México', 'Benito Juárez', 3100],
      ['Ciudad de México', 'Coyoacán', 4000],
      ['Ciudad de México', 'Iztapalapa', 9000],
      ['Ciudad de México', 'Miguel Hidalgo', 11000],
      ['Ciudad de México', 'Tlalpan', 14000],
    ],
  ],
  [
    'Durango',
    5,
    [
      ['Victoria de Durango', 'Durango', 34000],
      ['Gómez Palacio', 'Gómez Palacio', 35000],
    ],
  ],
  [
    'Guanajuato',
    3,
    [
      ['León', 'León', 37000],
      ['Irapuato', 'Irapuato', 36500],
      ['Celaya', 'Celaya', 38000],
    ],
  ],
  [
    'Guerrero',
    5,
    [
      ['Acapulco de Juárez', 'Acapulco de Juárez', 39300],
      ['Chilpancingo', 'Chilpancingo de los Bravo', 39000],
    ],
  ],
  [
    'Hidalgo',
    3,
    [
      ['Pachuca', 'Pachuca de Soto', 42000],
      ['Tulancingo', 'Tulancingo de Bravo', 43600],
    ],
  ],
  [
    'Jalisco',
    3,
    [
      ['Guadalajara', 'Guadalajara', 44100],
      ['Zapopan', 'Zapopan', 45100],
      ['Tlaquepaque', 'San Pedro Tlaquepaque', 45500],
    ],
  ],
  [
    'México',
    2,
    [
      ['Toluca', 'Toluca', 50000],
      ['Ecatepec', 'Ecatepec de Morelos', 55000],
      ['Naucalpan', 'Naucalpan de Juárez', 53000],
      ['Nezahualcóyotl', 'Nezahualcóyotl', 57000],
    ],
  ],
  [
    'Michoacán de Ocampo',
    4,
    [
      ['Morelia', 'Morelia', 58000],
      ['Uruapan', 'Uruapan', 60000],
    ],
  ],
  [
    'Morelos',
    3,
    [
      ['Cuernavaca', 'Cuernavaca', 62000],
      ['Cuautla', 'Cuautla', 62740],
    ],
  ],
  [
    'Nayarit',
    5,
    [
      ['Tepic', 'Tepic', 63000],
      ['Bucerías', 'Bahía de Banderas', 63730],
    ],
  ],
  [
    'Nuevo León',
    4,
    [
      ['Monterrey', 'Monterrey', 64000],
      ['Guadalupe', 'Guadalupe', 67100],
      ['San Nicolás de los Garza', 'San Nicolás de los Garza', 66400],
    ],
  ],
  [
    'Oaxaca',
    5,
    [
      ['Oaxaca de Juárez', 'Oaxaca de Juárez', 68000],
      ['Salina Cruz', 'Salina Cruz', 70600],
    ],
  ],
  [
    'Puebla',
    3,
    [
      ['Puebla', 'Heroica Puebla de Zaragoza', 72000],
      ['Tehuacán', 'Tehuacán', 75700],
    ],
  ],
  [
    'Querétaro',
    3,
    [
      ['Santiago de Querétaro', 'Querétaro', 76000],
      ['San Juan del Río', 'San Juan del Río', 76800],
    ],
  ],
  [
    'Quintana Roo',
    6,
    [
      ['Cancún', 'Benito Juárez', 77500],
      ['Chetumal', 'Othón P. Blanco', 77000],
    ],
  ],
  [
    'San Luis Potosí',
    4,
    [
      ['San Luis Potosí', 'San Luis Potosí', 78000],
      ['Ciudad Valles', 'Ciudad Valles', 79000],
    ],
  ],
  [
    'Sinaloa',
    5,
    [
      ['Culiacán', 'Culiacán', 80000],
      ['Mazatlán', 'Mazatlán', 82000],
    ],
  ],
  [
    'Sonora',
    6,
    [
      ['Hermosillo', 'Hermosillo', 83000],
      ['Ciudad Obregón', 'Cajeme', 85000],
    ],
  ],
  [
    'Tabasco',
    5,
    [
      ['Villahermosa', 'Centro', 86000],
      ['Cárdenas', 'Cárdenas', 86500],
    ],
  ],
  [
    'Tamaulipas',
    5,
    [
      ['Tampico', 'Tampico', 89000],
      ['Reynosa', 'Reynosa', 88500],
    ],
  ],
  [
    'Tlaxcala',
    3,
    [
      ['Tlaxcala', 'Tlaxcala', 90000],
      ['Apizaco', 'Apizaco', 90300],
    ],
  ],
  [
    'Veracruz de Ignacio de la Llave',
    4,
    [
      ['Veracruz', 'Veracruz', 91700],
      ['Xalapa', 'Xalapa', 91000],
    ],
  ],
  [
    'Yucatán',
    6,
    [
      ['Mérida', 'Mérida', 97000],
      ['Valladolid', 'Valladolid', 97780],
    ],
  ],
  [
    'Zacatecas',
    4,
    [
      ['Zacatecas', 'Zacatecas', 98000],
      ['Fresnillo', 'Fresnillo', 99000],
    ],
  ],
];

const colonyNames = [
  'Jardines del Bosque',
  'La Esperanza',
  'San José',
  'Lomas Verdes',
  'Benito Juárez',
  'Las Águilas',
  'Revolución',
  'Emiliano Zapata',
  'Santa María',
  'El Mirador',
  'Las Américas',
  'San Andrés',
  'Niños Héroes',
  'Lázaro Cárdenas',
  'Los Ángeles',
  'Industrial',
  'Álamos',
  'Constitución',
  'Valle Dorado',
  'Guadalupe Victoria',
  'San Sebastián',
  'La Purísima',
  'Arboledas',
  'El Carmen',
  'Francisco Villa',
  'Morelos',
  'Loma Bonita',
  'Las Palmas',
  'Simón Bolívar',
  'Santa Lucía',
];

const CODES_A_CITY = 6;
const CODE_STEP = 10;
/** The couriers don't reach the last code of every city. */
const isServed = (position: number) => position < CODES_A_CITY - 1;

interface PostalCode {
  postalCode: string;
  address: {
    municipality: { id: number; name: string };
    city: { name: string };
    state: { id: number; name: string; internal_id: number };
    colonies: { name: string }[];
  };
  /** Working days until an order arrives; none where nobody delivers. */
  days?: { minimum: number; maximum: number };
}

const postalCodes = new Map<string, PostalCode>();

states.forEach(([stateName, days, cities], stateIndex) => {
  const state = { id: stateIndex + 1, name: stateName, internal_id: 761 + stateIndex };
  cities.forEach(([city, municipality, first], cityIndex) => {
    for (let position = 0; position < CODES_A_CITY; position++) {
      const postalCode = String(first + position * CODE_STEP).padStart(5, '0');
      const { some, whole } = choicesOf(postalCode);
      const colonies = some(colonyNames, whole(2, 6));
      if (position === 0) colonies.unshift('Centro');
      postalCodes.set(postalCode, {
        postalCode,
        address: {
          municipality: { id: state.id * 1000 + cityIndex + 1, name: municipality },
          city: { name: city },
          state,
          colonies: colonies.map((name) => ({ name })),
        },
        ...(isServed(position) && {
          days: { minimum: days + cityIndex, maximum: days + cityIndex + 2 },
        }),
      });
    }
  });
});

/** Nothing for a code that doesn't exist. */
export const findPostalCode = (postalCode: string) => postalCodes.get(postalCode);

export const allPostalCodes = () => [...postalCodes.values()];

/** As the estimates answer it: without an `id` where nobody delivers. */
export const toDeliveryEstimate = (postalCode: string) => {
  const days = findPostalCode(postalCode)?.days;
  return days
    ? { id: Number(postalCode), minimumDays: days.minimum, maximumDays: days.maximum }
    : { minimumDays: 0, maximumDays: 0 };
};
