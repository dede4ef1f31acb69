import type { OrderListOptions } from '@/services/clientOrdersService';

interface OrderFilter {
  value: OrderListOptions['filter'];
  /** While it is chosen. */
  choice: string;
  /** Among the others. */
  title: string;
  description?: string;
}

/** By how far the member has come with buying what an order asks for. */
export const orderFilters: OrderFilter[] = [
  { value: '', choice: 'Mostrar todos', title: 'Mostrar todas' },
  {
    value: 'created',
    choice: 'Con productos por comprar',
    title: 'Con productos por comprar',
    description: 'Órdenes en las que aún hay aún te falta comprar productos de esta orden',
  },
  {
    value: 'purchased',
    choice: 'Con todos los productos comprados',
    title: 'Con todos los productos comprados',
    description: 'Órdenes en las que ya compraste todos los productos de tu cliente',
  },
];
