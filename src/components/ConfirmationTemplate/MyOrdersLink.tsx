import { useSelector } from 'react-redux';
import { TextLink } from '@/components/kit/TextLink/TextLink';
import { openOrders } from '@/routes/places';
import { selectOrderList } from '@/state/order/orderSelectors';

/** To the list in which she finds the order that she has just sent. */
export const MyOrdersLink = () => {
  const list = useSelector(selectOrderList);
  return <TextLink label="Mis pedidos" category="b5" onPress={() => openOrders(list)} />;
};
