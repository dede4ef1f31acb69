import { useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { orderLogInformationSelector, selectPaymentDue } from '@/state/order/orderSelectors';
import { selectSociaStoreOrders } from '@/state/sociaStore/sociaStoreSelectors';

/** Her clients' orders don't know what she buys for them: they would have her buy it again. */
export const ClientGoodsNotice = () => {
  const { order } = useSelector(orderLogInformationSelector);
  const isPaid = useSelector(selectPaymentDue) === undefined;
  const wanted = useSelector(selectSociaStoreOrders).flatMap(({ cart_items }) =>
    cart_items.filter(({ status }) => status === 'pending').map(({ sku }) => sku),
  );
  return (
    isPaid &&
    order?.items?.some(({ sku }) => wanted.includes(sku)) && (
      <AlertContainer
        type="info"
        message="Lo que compraste para tus clientes, márcalo como comprado en sus órdenes."
        style={{ marginTop: 24 }}
      />
    )
  );
};
