import type { CustomCartItem } from '@/domain/clientOrders';
import { reckonItems } from '@/domain/clientOrderTotals';
import { AmountRows } from '@/screens/WebStore/ClientOrder/AmountRows';
import { formatPrice } from '@/utils/formatting';

interface ItemsTotalsProps {
  items: CustomCartItem[];
  isCashPayment: boolean;
}

const inPesos = (amount: number) => formatPrice(amount, false, true);

/** What the client will pay, what it costs the member, and what stays with her. */
export const ItemsTotals = ({ items, isCashPayment }: ItemsTotalsProps) => {
  const { client, member, gain } = reckonItems(items, isCashPayment);
  return (
    <AmountRows
      rows={[
        { label: 'Subtotal a recibir de tu cliente', amount: inPesos(client) },
        { label: 'Precio original a soci@', amount: inPesos(member) },
        { label: 'Monto de ganancia', amount: inPesos(gain), isStrong: true },
      ]}
    />
  );
};
