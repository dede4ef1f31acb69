import type { CardPaymentSettings } from './cardPaymentsTypes';

export const CardPaymentProvider = ({ children }: CardPaymentSettings) => children;

/** The page in which she pays keeps nothing of her. */
export const forgetCardCustomer = (): void => {};
