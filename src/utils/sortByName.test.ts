import { sortByName } from './sortByName';

test('accents and capitals don’t count, ñ follows n, and digits lead', () => {
  const names = [
    '5 de Mayo',
    'Acapulco',
    'Álamos',
    'álvaro Obregón',
    'Canutillo',
    'Cañada',
    'Capulhuac',
    'La Paz',
    'Lázaro Cárdenas',
    'León 2',
    'León Centro',
    'Nuevo Laredo',
    'Ñuu Savi',
    'Oaxaca',
    'Zapopan',
  ];
  const mixed = [...names].sort().map((name) => ({ name }));
  expect(sortByName(mixed).map(({ name }) => name)).toEqual(names);
});
