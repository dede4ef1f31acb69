import { catalogs } from './catalogs';
import { brands, productKinds } from './productKinds';
import { slugOf } from './products';

export interface MenuItem {
  name: string;
  url: string;
  items?: MenuItem[];
}

const different = (names: string[]) => [...new Set(names)];

/** A division's departments, each with its categories. */
const departmentsOf = (division: string): MenuItem[] => {
  const kinds = productKinds.filter((kind) => kind.division === division);
  return different(kinds.flatMap(({ departments }) => departments)).map((department) => {
    const url = `/buscar?department=${department}&division=${division}`;
    const own = kinds.filter(({ departments }) => departments.some((each) => each === department));
    return {
      name: department,
      url,
      items: [
        { name: 'VER TODO', url },
        ...different(own.map(({ category }) => category)).map((category) => ({
          name: category,
          url: `/buscar?department=${department}&category=${category}&division=${division}`,
        })),
      ],
    };
  });
};

const entry = (name: string, url: string, items: MenuItem[]): MenuItem => ({ name, url, items });

export const menu: MenuItem[] = [
  entry(
    'CATÁLOGOS',
    '/catalogos',
    catalogs.map(({ name }) => ({
      name: name.toUpperCase(),
      url: `/buscar?catalogs=${name.toUpperCase()}`,
    })),
  ),
  entry('ZAPATOS', '/buscar?division=CALZADO', departmentsOf('CALZADO')),
  entry('ROPA', '/buscar?division=ROPA', departmentsOf('ROPA')),
  entry(
    'ACCESORIOS',
    '/buscar?division=JOYERIA Y ACCESORIOS',
    departmentsOf('JOYERIA Y ACCESORIOS'),
  ),
  entry('OFERTAS', '/buscar?offer_flag=OFERTAS', [
    { name: 'Velmora Days', url: '/lp/velmora+days' },
    { name: 'SÚPER PRECIO', url: '/buscar?offer_flag=SÚPER PRECIO' },
    { name: 'OUTLET IMPORTADOS', url: '/buscar?offer_flag=OUTLET IMPORTADOS' },
    { name: 'ÚLTIMA OPORTUNIDAD', url: '/lp/especiales_ultimaoportunidad' },
    { name: 'Buen fin', url: '/lp/buen-fin' },
  ]),
  entry(
    'MARCAS',
    '/buscar?q=',
    different(Object.values(brands).flat())
      .sort()
      .map((name) => ({ name, url: `/lp/marcas/${slugOf(name)}` })),
  ),
  entry('OTROS', '/buscar?novedades=true', [
    { name: 'NOVEDADES', url: '/lp/novedades/productos' },
    { name: 'CATÁLOGOS IMPRESOS', url: '/buscar?subcategory=catalogo' },
  ]),
];
