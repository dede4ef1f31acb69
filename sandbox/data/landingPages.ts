import { bannerOf } from './home';
import { lookUp } from './lookUp';
import type { Product } from './productRecord';
import { designsWhere, productSection } from './productSections';
import { slugOf } from './products';
import type { Stock } from './stock';

interface Page {
  title: string;
  banner?: string;
  /** The search that continues the page; campaigns have none. */
  search?: string;
  fits: (product: Product) => boolean;
}

const outlet = (title: string, flag: string): Page => ({
  title,
  search: `/buscar?offer_flag=${flag.toUpperCase()}`,
  fits: ({ offerFlag }) => offerFlag === flag,
});

const pages: Record<string, Page> = {
  'novedades/productos': {
    title: 'Recién llegados',
    banner: 'nueva-temporada',
    search: '/buscar?is_new=true',
    fits: ({ isNew }) => isNew,
  },
  tenis: {
    title: 'Tenis para cada paso',
    banner: 'tenis',
    search: '/buscar?category=TENIS',
    fits: ({ category }) => category === 'TENIS',
  },
  'velmora+days': {
    title: 'Velmora Days',
    banner: 'velmora-days',
    fits: ({ promotions }) => promotions.some(({ name }) => name === 'Velmora Days'),
  },
  especiales_ultimaoportunidad: outlet('Piezas únicas', 'Outlet Importados'),
  especiales_ofertasdetemporada: outlet('Ofertas de temporada', 'Ofertas'),
  especiales_liquidaciones: outlet('Remates', 'Súper precio'),
};

/** Pages that only lead to a search. */
const searches: Record<string, string> = {
  botas: '/buscar?category=BOTAS',
  'buen-fin': '/buscar?offer_flag=OFERTAS',
};

/** The page at a path such as "/lp/marcas/tirelle"; nothing when there is none. */
export const landingPageAt = (path: string, stock: Stock) => {
  const name = path
    .replace(/^.*\/?lp\//, '')
    .replace(/[?#].*$/, '')
    .replace(/\/$/, '')
    .replaceAll(' ', '+')
    .toLowerCase();
  const search_link = lookUp(searches, name);
  if (search_link) return { search_link };
  const [folder, brandSlug] = name.split('/');
  if (folder === 'marcas') {
    const goods = designsWhere(({ brand }) => slugOf(brand) === brandSlug);
    const brand = goods[0]?.brand;
    return (
      brand && {
        block_products: [productSection(brand, goods, 12, stock)],
        search_link: `/buscar?brand=${brand}`,
      }
    );
  }
  const page = lookUp(pages, name);
  return (
    page && {
      ...(page.banner && { block_banner: bannerOf(page.banner) }),
      block_products: [productSection(page.title, designsWhere(page.fits), 12, stock)],
      ...(page.search && { search_link: page.search }),
    }
  );
};
