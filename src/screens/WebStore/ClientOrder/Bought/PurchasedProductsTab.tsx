import type { CustomCart, CustomCartItem } from '@/domain/clientOrders';
import { NoPurchasedProductsPanel } from './NoPurchasedProductsPanel';
import { TicketProducts } from './TicketProducts';

interface PurchasedProductsTabProps {
  itemsList: CustomCartItem[];
  order: CustomCart;
  onEdit: () => void;
}

/** What the member has bought for her client. */
export const PurchasedProductsTab = (props: PurchasedProductsTabProps) =>
  props.itemsList.length > 0 ? <TicketProducts {...props} /> : <NoPurchasedProductsPanel />;
