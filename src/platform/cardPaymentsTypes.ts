import type { ReactElement } from 'react';

export interface CardPaymentSettings {
  publishableKey: string;
  /** Where a bank's page comes back to. */
  urlScheme: string;
  merchantIdentifier: string;
  children: ReactElement | ReactElement[];
}
