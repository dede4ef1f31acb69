import type { ReactNode } from 'react';

export const StripeProvider = ({ children }: { children: ReactNode }) => children;
export const initPaymentSheet = jest.fn(async () => ({}));
export const presentPaymentSheet = jest.fn(async () => ({}));
export const confirmPayment = jest.fn(async () => ({}));
