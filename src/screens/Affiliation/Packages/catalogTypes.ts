export interface CatalogType {
  title: string;
  description: string;
  subtitle: string;
  bulletPoints: string[];
}

const subtitle = 'Socias que visitan a sus clientes para mostrarle sus catálogos';

export const digitalCatalog: CatalogType = {
  title: 'Catalogos digitales',
  description:
    'Catálogos completamente interactivos en tu computadora o dispositivo móvil y no es necesario imprimirlo.',
  subtitle,
  bulletPoints: [
    'Interacciones 100% digitales',
    'Optimiza tus tiempos al poder compartirlo a tus clientes desde tu celular',
    'Un clic para encontrar los productos del catálogo en el sitio web',
  ],
};

export const printedCatalog: CatalogType = {
  title: 'Catalogos impresos',
  description:
    'Catálogos físicos en los que encontraras todas nuestras colecciones que ayudarán en tus ventas.',
  subtitle,
  bulletPoints: [
    'Accesibilidad; te permite vender sin necesidad de una conexión a Internet',
    'Interacciona físicamente con tu clienta, creando lazos comerciales que te permitan sugerir otros productos',
    'Ventas todo el tiempo; puedes dejar el catálogo en tu negocio y prácticamente se vende solo',
    'Comodidad para personas con acceso restringido a un celular o equipo de computo y no daña la vista',
  ],
};
