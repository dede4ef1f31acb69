import type { Cart } from './cart';
import { subtract, sum } from './prices';

/** The rows that others look for. */
export const ITEM_IDS = {
  DEVOLUTION_GUIDE: 'devolution_guide',
  COUPON_DISCOUNT: 'coupon_discount',
  PENDING_SEMESTER: 'pending_semester',
  DIVIDER_BEFORE_BALANCE_USAGE: 'divider_before_balance_usage',
  SUBTOTAL: 'subtotal',
  USED_BALANCE: 'used_balance',
  USED_CREDIT: 'used_credit',
  TOTAL_PRICE_DIVIDER: 'total_price_divider',
  TOTAL: 'total',
  TOTAL_AT_STORE: 'total_at_store',
  PRODUCTS_DIVIDER: 'products_divider',
  PRODUCTS_TOTAL: 'products_total',
  SHIPPING: 'shipping',
} as const;

/** One row of what an order costs. */
export type PriceRow =
  | { id: string; type: 'divider' }
  | {
      id: string;
      /** The amount of a "discount" is positive, and shown with a minus. */
      type: 'normal' | 'bold' | 'discount' | 'bigBold';
      title: string;
      value: number | 'Gratis';
    };

interface PriceRowsQuestion {
  cart: Pick<Cart, 'total' | 'shippingAmount' | 'discountAmount' | 'customTotals' | 'promotions'>;
  pieces: number;
  usedBalance: number;
  /** What her credit line is charged, fee included. */
  usedCredit: number;
  /** The credit line's fee, as the totals count it. It is due once she pays with credit. */
  fee?: { name: string; amount: number };
  amountNow: number;
  amountAtStore: number;
  isPickup: boolean;
  paysAtStore: boolean;
  /** Of the delivery that she is looking at, until it is chosen. */
  deliveryPrice?: number | null;
}

/** How the amount comes about that the customer is about to pay. */
export const getPriceRows = (question: PriceRowsQuestion): PriceRow[] => {
  const { cart, usedBalance, usedCredit, fee, deliveryPrice, isPickup } = question;
  const shipping = deliveryPrice ?? cart.shippingAmount ?? 0;
  const guide = cart.customTotals?.devolution_guide_price ?? 0;
  const discount = cart.discountAmount ?? 0;
  const feeInTotals = fee?.amount ?? 0;
  const isFeeDue = usedCredit > 0;
  const productsTitle = `Subtotal (${question.pieces} producto${question.pieces === 1 ? '' : 's'})`;
  const means = [usedBalance > 0 && 'saldo', usedCredit > 0 && 'crédito'].filter(Boolean);

  const rows: (PriceRow | false | undefined)[] = [
    { id: ITEM_IDS.PRODUCTS_DIVIDER, type: 'divider' },
    {
      ...{ id: ITEM_IDS.PRODUCTS_TOTAL, type: 'normal', title: productsTitle },
      value: subtract(cart.total, feeInTotals),
    },
    { id: ITEM_IDS.SHIPPING, type: 'normal', title: 'Envío', value: shipping || 'Gratis' },
    guide > 0 && {
      ...{ id: ITEM_IDS.DEVOLUTION_GUIDE, type: 'normal', title: 'Guía de devolución' },
      value: guide,
    },
    discount < 0 && {
      ...{ id: ITEM_IDS.COUPON_DISCOUNT, type: 'discount', title: 'Cupón de descuento' },
      value: -discount,
    },
    fee &&
      isFeeDue && {
        ...{ id: ITEM_IDS.PENDING_SEMESTER, type: 'normal', title: fee.name },
        value: fee.amount,
      },
    ...(cart.promotions ?? []).map(
      ({ promo_id, title, value }): PriceRow => ({
        ...{ id: String(promo_id), type: 'discount', title },
        value: Math.abs(value),
      }),
    ),
    means.length > 0 && { id: ITEM_IDS.DIVIDER_BEFORE_BALANCE_USAGE, type: 'divider' },
    means.length > 0 && {
      ...{ id: ITEM_IDS.SUBTOTAL, type: 'bold' },
      title: `Total antes de usar mi ${means.join('/')}`,
      value: sum([question.amountNow, question.amountAtStore, usedBalance, usedCredit]),
    },
    usedBalance > 0 && {
      ...{ id: ITEM_IDS.USED_BALANCE, type: 'discount', title: 'Saldo utilizado' },
      value: usedBalance,
    },
    usedCredit > 0 && {
      ...{ id: ITEM_IDS.USED_CREDIT, type: 'discount', title: 'Crédito utilizado' },
      value: usedCredit,
    },
    { id: ITEM_IDS.TOTAL_PRICE_DIVIDER, type: 'divider' },
    {
      ...{ id: ITEM_IDS.TOTAL, type: 'bigBold', value: question.amountNow },
      title:
        !isPickup && question.paysAtStore
          ? 'Total a pagar en tienda Corvessa'
          : 'Total a pagar ahora',
    },
    isPickup && {
      ...{ id: ITEM_IDS.TOTAL_AT_STORE, type: 'bigBold', value: question.amountAtStore },
      title: 'Total a pagar en Entrega en Tienda',
    },
  ];
  return rows.filter((row) => Boolean(row)) as PriceRow[];
};
