/** The printed catalogs. Each is also a product (`productId`), sold in one size. */
export interface Catalog {
  productId: string;
  name: string;
  /** Names its web address and the pictures of its pages. */
  slug: string;
  pages: number;
  priceMember: number;
  priceCustomer: number;
  /** A mini catalog, folded like an accordion. */
  accordion: boolean;
  /** Some can't be downloaded, and some were never printed. */
  lacks?: 'pdf' | 'print';
  /** The part of the assortment that it shows. */
  shows: { divisions: string[]; departments?: string[] };
}

const row = (
  productId: string,
  name: string,
  slug: string,
  pages: number,
  priceMember: number,
  shows: Catalog['shows'],
  mini?: Pick<Catalog, 'lacks'>,
): Catalog => ({
  productId,
  name,
  slug,
  pages,
  priceMember,
  priceCustomer: priceMember + 20,
  shows,
  accordion: Boolean(mini),
  ...mini,
});

export const catalogs: Catalog[] = [
  row('880101', 'Calzado Dama', 'calzado-dama', 24, 49, {
    divisions: ['CALZADO'],
    departments: ['DAMA'],
  }),
  row('880102', 'Calzado Caballero', 'calzado-caballero', 18, 45, {
    divisions: ['CALZADO'],
    departments: ['CABALLERO'],
  }),
  row('880103', 'Infantil y Juvenil', 'infantil-juvenil', 16, 39, {
    divisions: ['CALZADO', 'ROPA'],
    departments: ['NIÑA', 'NIÑO', 'JUNIORS', 'TEENS'],
  }),
  row('880104', 'Moda y Estilo', 'moda-y-estilo', 20, 49, {
    divisions: ['ROPA'],
    departments: ['DAMA', 'CABALLERO'],
  }),
  row('880105', 'Joyería y Accesorios', 'joyeria-y-accesorios', 12, 35, {
    divisions: ['JOYERIA Y ACCESORIOS'],
  }),
  row(
    '880106',
    'Ofertas de Temporada',
    'ofertas-de-temporada',
    8,
    15,
    { divisions: ['CALZADO', 'ROPA'] },
    { lacks: 'pdf' },
  ),
  row(
    '880107',
    'Mini Tenis',
    'mini-tenis',
    6,
    12,
    { divisions: ['CALZADO'], departments: ['TEENS', 'JUNIORS'] },
    { lacks: 'print' },
  ),
];
