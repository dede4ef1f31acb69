import { TextLink } from '@/components/kit/TextLink/TextLink';
import { openOrders } from '@/routes/places';

export const MyOrdersLink = () => (
  <TextLink label="Mis pedidos" category="b5" onPress={openOrders} />
);
