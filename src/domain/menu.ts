import { NEGADOS } from '@/config/constants';

/** One entry of the shop's category menu. */
export interface MenuItem {
  /** Mostly in capitals. */
  name: string;
  /** A search or a landing page on the web shop. */
  url: string;
  items?: MenuItem[];
}

/** Nobody can choose an entry that has no name. */
export const leaveOutNameless = (items: (Partial<MenuItem> | null)[]): MenuItem[] =>
  items.flatMap((item) =>
    item?.name
      ? { ...item, name: item.name, url: item.url ?? '', items: leaveOutNameless(item.items ?? []) }
      : [],
  );

export const CATALOGS = 'CATÁLOGOS';
const REFUSED = '/buscar?negados=true';

const find = (items: MenuItem[] | undefined, wanted: string) =>
  items?.find(({ name }) => name === wanted);

/** What stores have run out of, catalog by catalog. */
const getRefusedEntry = (menu: MenuItem[]): MenuItem => ({
  name: NEGADOS,
  url: REFUSED,
  items: find(menu, CATALOGS)?.items?.map((catalog) => ({
    ...catalog,
    url: `${REFUSED}&catalogs=${encodeURIComponent(catalog.name)}`,
  })),
});

/** The menu's first level. The great sale of the year has a place of its own in it while it lasts. */
export const getFirstLevel = (menu: MenuItem[], withNegados: boolean): MenuItem[] => {
  const sale = find(find(menu, 'OFERTAS')?.items, 'Buen fin');
  return [...(withNegados ? [getRefusedEntry(menu)] : []), ...menu, ...(sale ? [sale] : [])];
};
