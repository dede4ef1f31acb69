import {
  BagPicture,
  LinkPicture,
  OrdersPicture,
  PricesPicture,
  ProductsPicture,
} from './tutorialPictures';

interface TutorialStep {
  title: string;
  subtitle: string;
  /** A part of the app, set off from the text around it. */
  section?: string;
  rest?: string;
  picture?: typeof PricesPicture;
}

/** From a member's prices to what her clients hold in their hands. */
export const tutorialSteps: TutorialStep[] = [
  {
    title: 'Personaliza los precios de tu tienda',
    subtitle:
      'Al activar tu tienda personalizada podrás elegir el porcentaje de ganancia que tendrán los precios que muestres a tus clientes.',
    picture: PricesPicture,
  },
  {
    title: 'Comparte el link con tus clientes',
    subtitle:
      'Al finalizar la activación obtendrás un link único que puedes compartir con tus clientes para que accedan a tu tienda. Ahí tus clientes podrán explorar todos los productos Corvessa con los precios que estableciste y armar su bolsa de compras.',
    picture: LinkPicture,
  },
  {
    title: 'Tus clientes te envían su bolsa de compras',
    subtitle:
      'Tus clientes te enviarán sus datos de contacto y su bolsa de compras para que tú realices la compra en Corvessa.',
    picture: BagPicture,
  },
  {
    title: 'Recibe las órdenes de tus clientes',
    subtitle: 'En la App tú recibirás las bolsas de compras en la sección ',
    section: 'Órdenes de mis clientes',
    rest: '. Esta servirá como tu libreta para organizar las órdenes que has recibido y las que ya has surtido.',
    picture: OrdersPicture,
  },
  {
    title: 'Compra y administra los productos de cada orden',
    subtitle:
      'Dentro de cada orden podrás ver la lista de productos que te pidió tu cliente. Selecciónalos y agrégalos a tu bolsa para comprarlos en línea o apartarlos. También podrás marcar los productos que ya compraste y los que aún te faltan.',
    picture: ProductsPicture,
  },
  {
    title: 'Coordina la entrega con tus clientes',
    subtitle:
      'Una vez que hayas comprado los productos, coordina con tu cliente el pago y la entrega de los productos.',
  },
];
