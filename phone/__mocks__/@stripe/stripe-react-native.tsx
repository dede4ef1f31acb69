import type { ReactNode } from 'react';

const step = () =>
  jest.fn(async (): Promise<{ error?: { code: string; message: string } }> => ({}));

export const StripeProvider = ({ children }: { children: ReactNode }) => children;
export const handleURLCallback = jest.fn(async () => true);
export const resetPaymentSheetCustomer = jest.fn(async () => null);
export const initPaymentSheet = step();
export const presentPaymentSheet = step();
export const confirmPayment = step();
