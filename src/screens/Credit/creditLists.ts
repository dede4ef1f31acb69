import { CreditState } from '@/domain/credit';

/** The lists that every credit screen leads to, in their order. */
export const creditLists = [
  { state: CreditState.PAY, title: 'Mis pagos realizados' },
  { state: CreditState.FUTURES, title: 'Mis pagos futuros' },
  { state: CreditState.ACTIVE, title: 'Mis créditos activos' },
  { state: CreditState.SETTLE, title: 'Mis créditos liquidados' },
] as const;
