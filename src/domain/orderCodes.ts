/** How a part of an order's amount is paid. */
export const PAYMENT_METHOD = {
  PAY_IN_STORE: 'pay_in_store',
  MERCADO_PAGO: 'mercadopago',
  STRIPE: 'stripe',
  BALANCE: 'balance',
  CREDIT: 'credit',
} as const;
export type PaymentMethod = (typeof PAYMENT_METHOD)[keyof typeof PAYMENT_METHOD];

export const OrderType = {
  ECOMMERCE: 'ecommerce',
  /** The package that a new member buys. */
  ONBOARDING: 'onboarding',
  /** A layaway: only a deposit is paid at once. */
  APARTADO: 'apartado',
  SUBSCRIPTION: 'subscription',
} as const;
export type OrderType = (typeof OrderType)[keyof typeof OrderType];

/** How the order history names deliveries; an order that is created names them differently. */
export const OrderDelivery = {
  STANDARD_DELIVERY: 'STANDARD_DELIVERY',
  /** With a return guide. */
  RETURN_DELIVERY: 'RETURN_DELIVERY',
  PICKUP: 'PICKUP',
} as const;
export type OrderDelivery = (typeof OrderDelivery)[keyof typeof OrderDelivery];
