import { safeFileName } from './fileNames';

test.each([
  ['Lista de precios Calzado.pdf', 'Lista de precios Calzado.pdf'],
  ['../../data/../app.db', 'data-..-app.db'],
  ['..\\..\\Catálogo 50%?.pdf', 'Catálogo 50--.pdf'],
  ['a\u0000b\u202egnp.pdf', 'abgnp.pdf'],
  ['...', 'archivo'],
  ['.pdf', 'pdf'],
  [`${'largo '.repeat(60)}.pdf`, `${'largo '.repeat(60).slice(0, 100).trim()}.pdf`],
])('%j is saved as %j', (name, expected) => {
  expect(safeFileName(name)).toBe(expected);
});
