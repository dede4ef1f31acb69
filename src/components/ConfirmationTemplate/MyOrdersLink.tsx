import { TextLink } from '@/components/kit/TextLink/TextLink';
import { openFlow, returnToShop } from '@/routes/places';

/** The purchase is over: the shop lies below her orders, not its confirmation. */
export const goToOrders = () => {
  returnToShop();
  openFlow('Profile', { screen: 'MyOrders', initial: false });
};

export const MyOrdersLink = () => (
  <TextLink label="Mis pedidos" category="b5" onPress={goToOrders} />
);
