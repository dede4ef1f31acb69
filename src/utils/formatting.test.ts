import {
  capitalize,
  convertToTwoDigitsString,
  formatPrice,
  GENDER,
  getArrivalDate,
  getCustomStoreAddress,
  getCustomStoreUrl,
  getFormattedAddress,
  getFormattedState,
  getGenderLabel,
  hasNull,
  isVideo,
  sanitizeFileName,
  upperCapitalLetters,
  upperCasetoCamelCase,
} from './formatting';

const prices: [number | string | null | undefined, boolean, boolean, string][] = [
  [undefined, false, false, '-'],
  [null, true, false, '-'],
  ['sin precio', false, false, '-'],
  [0, false, false, '$0'],
  [-0.001, false, false, '$0'],
  [1999, false, false, '$1,999'],
  [1000000.891, false, false, '$1,000,000.89'],
  ['1234.5', false, false, '$1,234.5'],
  [0.5, false, false, '$0.5'],
  [1.005, false, false, '$1.01'],
  [0.125, false, false, '$0.13'],
  [5.999, false, false, '$6'],
  [-90, false, false, '$-90'],
  [1234.5, true, false, '$1,234.50'],
  [1234, true, false, '$1,234.00'],
  [1234.56, true, false, '$1,234.56'],
  [1234.5, false, true, '$1,235'],
  [1234.5, true, true, '$1,234.50'],
  [174.5, false, true, '$175'],
  [999.5, false, true, '$1,000'],
  [-999999.995, false, false, '$-1,000,000'],
  [-0.4, false, true, '$0'],
];

test.each(prices)('price of %p (decimals forced %p, none %p): %s', (value, forced, none, text) => {
  expect(formatPrice(value, forced, none)).toBe(text);
});

test.each([
  [getFormattedState, 'CIUDAD DE MÉXICO', 'Ciudad De México, México'],
  [capitalize, '(hola)', '(Hola)'],
  [capitalize, 'ñuñoa', 'ñUñoa'],
  [capitalize, getGenderLabel(GENDER.DAMA), ' - Dama'],
  [getGenderLabel, 'dama', ''],
  [upperCapitalLetters, 'botas  árticas', 'Botas  Árticas'],
  [upperCapitalLetters, 'guia de devolucion de mercancia', 'Guía de devolución de mercancía'],
  [upperCasetoCamelCase, 'ZAPATOS DE VESTIR', 'Zapatos De Vestir'],
  [upperCasetoCamelCase, 'COCA-COLA', 'Coca-cola'],
  [upperCasetoCamelCase, 'A-BC', 'A-Bc'],
  [upperCasetoCamelCase, 'BOTAS ÁRTICAS', 'Botas árticas'],
  [upperCasetoCamelCase, 'ÁRTICO', 'Ártico'],
  [upperCasetoCamelCase, 'SÚPER PRECIO', 'Súper Precio'],
  [sanitizeFileName, 'Catálogo Otoño-Invierno 2024/25', 'Catálogo_Otoño_Invierno_202425'],
] satisfies [(text: string) => string, string, string][])(
  '%p of "%s": "%s"',
  (format, text, result) => {
    expect(format(text)).toBe(result);
  },
);

test('an address leaves out what is missing', () => {
  const address = { street: 'Hidalgo', externalNumber: '12', internalNumber: '3' };
  const place = { colony: 'Centro', municipality: 'Zapopan', state: 'Jalisco', zipCode: '45100' };
  expect(getFormattedAddress({ ...address, ...place })).toBe(
    'Hidalgo No.12 Int. 3, Col. Centro, Zapopan, Jalisco , CP. 45100',
  );
  expect(getFormattedAddress({ ...address, internalNumber: '-' })).toBe('Hidalgo No.12 ');
});

test('quantities, media and arrivals', () => {
  expect([0, -3, 9, 10, 125].map(convertToTwoDigitsString)).toEqual([
    '00',
    '00',
    '09',
    '10',
    '125',
  ]);
  expect(['/a.MP4', 'mp4', '/a.jpg'].map(isVideo)).toEqual([true, false, false]);
  expect([null, 'NULL', undefined, ''].map(hasNull)).toEqual([true, true, false, false]);
  const arrivals = [
    { size_label: '24', store_id: 1, arrival_date: '2024-01-01' },
    { size_label: '24', store_id: 5, arrival_date: '2024-02-02' },
  ];
  expect(getArrivalDate(arrivals, '24', 5)).toBe('2024-02-02');
  expect(getArrivalDate(arrivals, '25', 5)).toBeNull();
});

test('a web store’s address leads to that store, whatever its name; people read the name itself', () => {
  const address = getCustomStoreAddress('ana/../x?y#z');
  expect(address).toMatch(/\/tienda\/ana%2F\.\.%2Fx%3Fy%23z$/);
  expect(getCustomStoreAddress('Lupita5')).toMatch(/\/tienda\/Lupita5$/);
  expect(getCustomStoreUrl('ñandú')).toBe('corvessa.example/tienda/ñandú');
});
