import { Routes } from '@/routes/routes';
import { cloudinaryUrl } from './buildSettings';

interface TutorialVideoEntry {
  title: string;
  url: string;
  available?: boolean;
}

export interface TutorialSection {
  title: string;
  /** The route that the section explains. */
  screen: string;
  available?: boolean;
  video: TutorialVideoEntry[];
}

const video = (title: string, file: string): TutorialVideoEntry => ({
  title,
  url: `${cloudinaryUrl}video/upload/tutorials/App%20tutorials/${file}.mp4`,
});

export const defaultTutorials: TutorialSection[] = [
  {
    title: '¿Cómo encuentro lo que busco?',
    screen: Routes.Home,
    video: [
      video('¿Cómo busco un producto?', 'buscar-producto'),
      video('¿Cómo uso los filtros?', 'usar-filtros'),
      video('¿Cómo elijo mi tienda?', 'elegir-tienda'),
      video('¿Cómo veo los catálogos?', 'ver-catalogos'),
    ],
  },
  {
    title: '¿Cómo elijo un producto?',
    screen: Routes.Product,
    video: [
      video('¿Cómo sé cuál es mi talla?', 'elegir-talla'),
      video('¿Cómo veo si hay existencias en mi tienda?', 'existencias-en-tienda'),
      video('¿Cómo comparto un producto?', 'compartir-producto'),
      video('¿Cómo agrego un producto a mi bolsa?', 'agregar-a-la-bolsa'),
    ],
  },
  {
    title: '¿Cómo uso mi bolsa de compras?',
    screen: Routes.CartList,
    video: [video('¿Cómo cambio o quito productos de mi bolsa?', 'editar-bolsa')],
  },
  {
    title: '¿Cómo termino mi compra?',
    screen: Routes.CheckoutFlow,
    video: [
      video('¿Cómo recibo mi pedido en casa?', 'entrega-a-domicilio'),
      video('¿Cómo recojo mi pedido en tienda?', 'recoger-en-tienda'),
      video('¿Cómo elijo mi forma de pago?', 'forma-de-pago'),
      video('¿Cómo uso mi saldo a favor?', 'usar-saldo'),
    ],
  },
  {
    title: '¿Qué encuentro en mi perfil?',
    screen: Routes.Profile,
    video: [video('¿Cómo consulto mis pedidos y mis datos?', 'mi-perfil')],
  },
];
