import type { CardPaymentSettings } from './cardPaymentsTypes';

export const CardPaymentProvider = ({ children }: CardPaymentSettings) => children;
