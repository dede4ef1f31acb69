/*
 * Tells the fit-advice service what is in the bag and, later, what was ordered. Both thunks send
 * nothing without a `sid`, which ties the message to an earlier session there. Products are named
 * by a permalink on the shop's own address.
 */
import { WEB_URL } from '@/config/buildSettings';
import type { OrderItem } from '@/domain/orderDocument';
import { cartService } from '@/services/cartService';
import type { AppThunk } from '@/state/store';

// The fit-advice service learns from what is bought, if it has advised. Nobody waits for it.

const permalinkOf = (product: string) => `https://${WEB_URL}/${product}`;

export const setSizebayShopingCart =
  (sid: string, skus: string[]): AppThunk<Promise<void>> =>
  async () => {
    if (!sid) return;
    try {
      const products = skus.map((sku) => ({ permalink: permalinkOf(sku) }));
      await cartService.setSizebayShopingCart(sid, products);
    } catch (error) {
      // Logged and not thrown, so a failure here can't break the purchase for a caller that awaits
      // it.
      console.error('Fit advice', error);
    }
  };

export const finalizeSizebayOrder =
  (sid: string, orderId: number | string, lines: OrderItem[]): AppThunk<Promise<void>> =>
  async () => {
    if (!sid) return;
    try {
      const items = lines.map(({ product_id, price, qty, size_label, sku }) => ({
        permalink: permalinkOf(product_id),
        price,
        quantity: qty,
        size: size_label,
        feedProductId: product_id,
        sku,
      }));
      await cartService.finalizeSizebayOrder(sid, orderId, items);
    } catch (error) {
      console.error('Fit advice', error);
    }
  };
