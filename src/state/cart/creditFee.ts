/*
 * Looks for the fee among the totals' lines and completes it with its product's attributes, so
 * that it can stand in an order. No product is asked for when there is no fee.
 */
import { findCustomAttribute } from '@/domain/attributes';
import type { CartTotals } from '@/domain/cart';
import type { OrderItem } from '@/domain/orderDocument';
import { getProductsList } from '@/services/productService';

/** The half-yearly fee of the credit line as a line of the order, when the totals have it. */
export const findCreditFee = async ({ items = [] }: CartTotals): Promise<OrderItem | undefined> => {
  const fee = items.find(({ name, sku }) => name === 'Semestralidad Finavel' || sku === '11263596');
  if (!fee) return undefined;
  const [product] = await getProductsList([fee.sku]);
  const attribute = (code: string) => (product && findCustomAttribute(code, product)) ?? '';
  const { sku, name, qty, price, adjusted_prices } = fee;
  // Missing attributes come as '', hence `||` for the SKU as fallback; the size becomes 0 then.
  return {
    ...{ sku, name, qty, price, adjusted_prices },
    image_urls: product?.image_urls ?? [],
    product_id: attribute('id_art') || sku,
    size: Number(attribute('size_identifier')),
    size_label: attribute('size_label'),
    division: attribute('division'),
  };
};
