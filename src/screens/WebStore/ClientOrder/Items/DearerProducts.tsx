import { useSelector } from 'react-redux';
import { AlertContainer } from '@/components/kit/AlertContainer/AlertContainer';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import type { CustomCartItem } from '@/domain/clientOrders';
import { findDearer } from '@/domain/clientOrderTotals';
import { selectCart } from '@/state/cart/cartSelectors';
import { formatPrice } from '@/utils/formatting';

interface DearerProductsProps {
  items: CustomCartItem[];
  isCashPayment: boolean;
}

/** Tells a member, as she buys for a client, that she earns less than the order says. */
export const DearerProducts = ({ items, isCashPayment }: DearerProductsProps) => {
  const lines = useSelector(selectCart).totals?.items ?? [];
  const told = findDearer(items, lines, isCashPayment).map(
    ({ name, cost, before, clientPays }) =>
      `${name} ahora te cuesta ${formatPrice(cost)}, no ${formatPrice(before)}. Tu cliente paga ${formatPrice(clientPays)}.`,
  );
  return (
    told.length > 0 && (
      <CustomScrollView>
        <AlertContainer type="warning" message={told.join('\n')} />
      </CustomScrollView>
    )
  );
};
