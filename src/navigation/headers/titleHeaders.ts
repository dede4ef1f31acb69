import { getUserName } from '@/domain/users';
import type { ProfileRoutes, SalesRoutes } from '@/routes/routeParams';
import { back, flat, type HeaderOptions } from './backHeaders';

export const profileHeaderOptions = back('Mi Perfil');
export const personalDataHeader = back('Datos personales');
export const shippingAddressesDataHeader = back('Direcciones de envío');
export const myBalanceDataHeader = back('Mi Saldo');
export const myMarginsDataHeader = back('Mi margen de beneficio');
export const myOrdersDataHeader = back('Mis pedidos');
export const multiOrderDataHeader = back('Multipedido');
export const myOrderDetailsDataHeader: HeaderOptions<ProfileRoutes['MyOrderDetails']> = (screen) =>
  back(`Pedido ${screen.route.params?.orderItem.orvale_id || '-'}`)(screen);
export const myReturnsHeader = back('Mis devoluciones');
export const finavelPaymentReferenceHeader = back('Generar referencia de pago');
export const priceListDataHeader = back('Lista de precios');
export const myCredentialHeader = back('Mi credencial');

export const productLocationsHeader = back('Ubicación en tienda');
export const storesInfoHeader = back('Direcciones de tiendas');
export const rejectedInStoreHeader = back('Pedidos de negados en tienda');
export const shoppingListHeader = back('Mis listas de compras');

export const MyClientsHeader = back('Mis clientes');
export const NewFeaturesHeader = back('Nuevas funcionalidades');
export const sociaStoreActivationHeader = back('Activar tienda personalizada', flat);
export const sociaStoreHeader = back('Tienda personalizada', flat);
export const sociaStoreOrdersHeader = back('Órdenes de clientes', flat);
export const editSociaStoreInformationHeader = back('Editar mi informacion', flat);
export const StoreNewOrdersHeader = back('Registrar pedido', flat);

export const StoreOrderDetailsHeader: HeaderOptions<SalesRoutes['SociaStoreOrderDetails']> = (
  screen,
) => {
  const contact = screen.route.params?.item?.contact;
  const title = contact ? getUserName(contact.first_name, contact.last_name) : 'Detalle de orden';
  return back(title, flat)(screen);
};
