import { useSelector } from 'react-redux';
import type { CustomCart, CustomCartItem } from '@/domain/clientOrders';
import { selectSociaOrderDetailsStatus } from '@/state/sociaStore/sociaStoreSelectors';
import { EditableProductsList } from './EditableProductsList';

interface ProductsToBuyTabProps {
  itemsList: CustomCartItem[];
  isCashPayment: boolean;
  clientNotes: string;
  cartId: CustomCart['cart_id'];
}

/** What a client has ordered, as far as the member still has to buy it. */
export const ProductsToBuyTab = (props: ProductsToBuyTabProps) => (
  <EditableProductsList {...props} status={useSelector(selectSociaOrderDetailsStatus)} />
);
