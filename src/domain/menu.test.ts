import { getFirstLevel, leaveOutNameless, type MenuItem } from './menu';

const sale: MenuItem = { name: 'Buen fin', url: '/lp/buen-fin' };
const catalogs: MenuItem = {
  name: 'CATÁLOGOS',
  url: '/catalogos',
  items: [{ name: 'DAMA & NIÑA+', url: '/buscar?catalogs=DAMA' }],
};
const offers: MenuItem = { name: 'OFERTAS', url: '/buscar?offer_flag=OFERTAS', items: [sale] };

test('an entry without a name takes no other with it', () => {
  const { name: _, ...nameless } = sale;
  const menu = leaveOutNameless([
    { ...offers, items: [null, nameless, sale] as MenuItem[] },
    nameless,
  ]);
  expect(menu).toEqual([{ ...offers, items: [{ ...sale, items: [] }] }]);
});

test('the sale of the year stands last as well, and only where the offers have it', () => {
  expect(getFirstLevel([offers, catalogs], false)).toEqual([offers, catalogs, sale]);
  expect(getFirstLevel([{ ...catalogs, items: [sale] }], false)).toHaveLength(1);
});

test('what stores have run out of comes first, by catalog', () => {
  const [refused] = getFirstLevel([offers, catalogs], true);
  expect(refused).toMatchObject({ name: 'negados', url: '/buscar?negados=true' });
  const query = new URLSearchParams(refused?.items?.[0]?.url.split('?')[1]);
  expect(Object.fromEntries(query)).toEqual({ negados: 'true', catalogs: 'DAMA & NIÑA+' });
  expect(getFirstLevel([offers], true)[0]?.items).toBeUndefined();
});
