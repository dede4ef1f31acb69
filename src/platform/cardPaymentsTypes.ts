import type { ReactElement } from 'react';

export interface CardPaymentSettings {
  publishableKey: string;
  /** The app's own, by which a bank's page comes back. */
  urlScheme: string;
  merchantIdentifier: string;
  children: ReactElement | ReactElement[];
}

/** Why a payment sheet ended without a payment. */
export enum PaymentSheetError {
  Failed = 'Failed',
  /** The customer closed the sheet. */
  Canceled = 'Canceled',
  Timeout = 'Timeout',
}

export interface CardPaymentFailure {
  code: string;
  message: string;
  /** The bank's own no. Without it, nobody knows what became of the money. */
  declineCode?: string;
}

/** How the provider's sheet looks. */
export interface CardSheetAppearance {
  font?: { scale?: number };
  shapes?: { borderRadius?: number; borderWidth?: number };
  primaryButton?: { shapes?: { borderRadius?: number } };
  colors?: Partial<
    Record<
      | 'primary'
      | 'background'
      | 'componentBackground'
      | 'componentBorder'
      | 'componentDivider'
      | 'primaryText'
      | 'secondaryText'
      | 'componentText'
      | 'placeholderText',
      string
    >
  >;
}

export interface CardPayment {
  /** The payment intent's. */
  clientSecret: string;
  payer: { name: string; email: string };
  appearance?: CardSheetAppearance;
}

/** Shows the provider's interface and answers nothing once the payment went through. */
export type TakePayment = (payment: CardPayment) => Promise<CardPaymentFailure | undefined>;
