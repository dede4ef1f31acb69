import type { CartLine } from '@/domain/cart';
import { getOrderCreationStatus } from '@/services/paymentsService';
import { addMultipleCartItems, updateCart } from '@/state/cart/cartOperations';
import { selectCart } from '@/state/cart/cartSelectors';
import { addingMultipleCartItemsFinish } from '@/state/cart/cartSlice';
import type { OrderId } from '@/state/order/orderInitialState';
import type { KnownOrder } from '@/state/order/sentOrder';
import { confirmOrder } from '@/state/payment/hearOfOrders';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';

type Piece = Pick<CartLine, 'sku'> & { qty: number };

const sum = (lines: { sku: string; qty?: number | string | null }[], sku: string): number =>
  lines.reduce((total, line) => total + (line.sku === sku ? Number(line.qty ?? 0) : 0), 0);

/** What is in a bag beyond what was ordered of it: she has gone on shopping since. */
export const findAdded = (items: CartLine[], { document }: KnownOrder): Piece[] =>
  [...new Set(items.map(({ sku }) => sku))]
    .map((sku) => ({ sku, qty: sum(items, sku) - sum(document.order?.items ?? [], sku) }))
    .filter(({ qty }) => qty > 0);

const waiting = new Set<OrderId>();

/** The shop puts an ordered bag away with all that is in it by then: these go into her next one. */
export const keepAdded =
  (sent: KnownOrder, added: Piece[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { orderId } = sent;
    if (waiting.has(orderId)) return;
    waiting.add(orderId);
    const isSameSession = watchSession();
    try {
      await getOrderCreationStatus(orderId, isSameSession);
      if (!isSameSession()) return;
      await dispatch(updateCart());
      const { items } = selectCart(getState());
      const missing = added.filter(({ sku }) => sum(items, sku) === 0);
      if (missing.length === 0 || !isSameSession()) return;
      await dispatch(addMultipleCartItems(missing));
      dispatch(addingMultipleCartItemsFinish());
    } catch {
      // Without an answer nothing is touched: the bag is still what the server says.
    } finally {
      waiting.delete(orderId);
      if (!sent.isShown && isSameSession()) void dispatch(confirmOrder(sent));
    }
  };
