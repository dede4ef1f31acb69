import { Status } from '@/utils/status';

/** The forms in which a customer holds money with the shop, as the balance screen lists them. */
export const PartialBalancesType = {
  SALDOS: 'SALDOS',
  VALES: 'VALES',
  NOTAS_CREDITO: 'NOTAS CREDITO',
} as const;

export interface PartialBalance {
  id: number | string;
  type: string;
  balance: number | string;
  expirationDate: string | null;
  /** The store's name. */
  store: string;
}

interface BalanceGroup {
  type: (typeof PartialBalancesType)[keyof typeof PartialBalancesType];
  total: number;
  partialBalances: PartialBalance[];
}

export interface ProfileBalance {
  total: number;
  balances: BalanceGroup[];
}

export const profileBalanceInitialState: ProfileBalance & { status: Status } = {
  total: 0,
  balances: [],
  status: Status.IDLE,
};
