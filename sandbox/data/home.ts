import { categoryTiles } from './campaigns';
import { designsWhere, productSection } from './productSections';
import type { Stock } from './stock';

export type Audience = 'member' | 'customer';

const WEB_SHOP = 'https://www.corvessa.example';

const links: Record<string, string> = {
  'envio-a-clientes': '/envio-domicilio-cliente',
  'nueva-temporada': '/lp/novedades/productos',
  tenis: '/lp/tenis',
  'velmora-days': '/lp/velmora+days',
  'ultima-oportunidad': '/lp/especiales_ultimaoportunidad',
  'gana-con-tu-catalogo': '/conviertete-en-socia',
  mezclilla: '/buscar?category=PANTALONES&material=MEZCLILLA',
  'regreso-a-clases': '/buscar?department=NIÑO',
  joyeria: '/buscar?division=JOYERIA Y ACCESORIOS',
  app: '/descarga-app',
  credito: '/solicita-tu-finavel',
};

const linkOf = (slug: string) => `${WEB_SHOP}${links[slug] ?? '/'}`;

const picture = (name: string) => `/contenido/${name}.jpg`;

export const bannerOf = (slug: string) => ({
  image: picture(`${slug}-tableta`),
  mobile_image: picture(`${slug}-banner`),
  link: linkOf(slug),
});

/** A segment shows a slide to those customers only. */
const slide = (
  slug: string,
  format: 'cuadro' | 'promo',
  customer_segment: string | null = null,
) => ({
  image: picture(`${slug}-tableta`),
  mobile_image: picture(`${slug}-${format}`),
  link: linkOf(slug),
  customer_segment,
});

/** One that only tells something has no link. */
const strip = (name: string, link?: string) => ({
  image: picture(`cintillo-${name}`),
  mobile_image: picture(`cintillo-${name}`),
  link: link ? `${WEB_SHOP}${link}` : null,
  customer_segment: null,
});

const tiles = categoryTiles.map(({ slug, link }) => ({
  image: picture(`categoria-${slug}`),
  mobile_image: picture(`categoria-${slug}`),
  link: `${WEB_SHOP}${link}`,
  customer_segment: null,
}));

const sections = {
  'Lo más nuevo': designsWhere(({ isNew, supply }) => isNew && supply === 'everywhere'),
  'Súper precios': designsWhere(
    ({ offerFlag, supply }) => offerFlag === 'Súper precio' && supply === 'everywhere',
  ),
  'Tus próximas ventas': designsWhere(
    ({ promotions, supply }) =>
      supply === 'everywhere' && promotions.some(({ client_type }) => client_type === 'MEMBER'),
  ),
  'Tenis para todos': designsWhere(
    ({ category, supply }) => category === 'TENIS' && supply === 'everywhere',
  ),
};

/**
 * The home screen's blocks. They are drawn in this order; a block's position is its name in the
 * analytics, which know the sliders 2, 3, 4, 5, 7 and 8 and the banners 6 and 9.
 */
export const homeBlocks = (audience: Audience, stock: Stock) => {
  const isMember = audience === 'member';
  const section = (title: keyof typeof sections) => [
    productSection(title, sections[title], 6, stock),
  ];
  const slider = (items: object[], visible_items: number, title?: string) => ({
    block_slider: { ...(title && { section: { title } }), visible_items, items },
  });
  const main = isMember
    ? [
        slide('velmora-days', 'cuadro'),
        slide('nueva-temporada', 'cuadro'),
        slide('tenis', 'cuadro'),
        slide('credito', 'cuadro', 'socia'),
      ]
    : [
        slide('nueva-temporada', 'cuadro'),
        slide('tenis', 'cuadro'),
        slide('gana-con-tu-catalogo', 'cuadro'),
        slide('velmora-days', 'cuadro'),
      ];

  const blocks: [position: number, content: object][] = [
    [2, slider(main, 1)],
    [
      1,
      slider(
        isMember
          ? [
              strip('socias', '/buscar?offer_flag=SÚPER PAQUETE'),
              strip('envio', '/envio-domicilio-cliente'),
            ]
          : [strip('envio'), strip('tiendas', '/lp/novedades/productos')],
        1,
      ),
    ],
    [3, slider(tiles, 4, 'Compra por categoría')],
    [10, { block_products: section('Lo más nuevo') }],
    [6, { block_banner: bannerOf('ultima-oportunidad') }],
    [11, { block_products: section(isMember ? 'Tus próximas ventas' : 'Súper precios') }],
    [
      4,
      slider(
        [
          ...(isMember ? [slide('envio-a-clientes', 'promo')] : []),
          slide('mezclilla', 'promo'),
          slide('joyeria', 'promo'),
          slide('regreso-a-clases', 'promo'),
        ],
        2,
        'Ideas para ti',
      ),
    ],
    [9, { block_banner: bannerOf(isMember ? 'app' : 'gana-con-tu-catalogo') }],
    [12, { block_products: section('Tenis para todos') }],
    [
      13,
      {
        block_search: {
          link: linkOf('ultima-oportunidad'),
          mobile_image: picture('ultima-oportunidad-franja'),
        },
      },
    ],
  ];
  return blocks.map(([position, content]) => ({ position, content }));
};
