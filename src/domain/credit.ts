import {
  type FinavelCredit,
  formatCreditActiveInformation,
  formatCreditSeattleInformation,
  formatPaymentMadeInformation,
} from './creditRows';

/** The lists in which the credit service gives a member's credits. */
export const CreditState = {
  PAY: 'pagos',
  FUTURES: 'futuros',
  ACTIVE: 'activos',
  SETTLE: 'liquidados',
  NEXT_PAYMENTS: 'proximos',
} as const;
export type CreditStateValue = (typeof CreditState)[keyof typeof CreditState];

/** One row of a credit table. Each list fills only some of the fields. */
export type CreditTableRow = { creditId: number } & Partial<
  ReturnType<typeof formatPaymentMadeInformation>[number] &
    ReturnType<typeof formatCreditActiveInformation>[number] &
    ReturnType<typeof formatCreditSeattleInformation>[number]
>;

const formatters: Record<CreditStateValue, (credits: FinavelCredit[]) => CreditTableRow[]> = {
  [CreditState.PAY]: formatPaymentMadeInformation,
  // Payments to come are listed with the same columns as the credits that they belong to.
  [CreditState.FUTURES]: formatCreditActiveInformation,
  [CreditState.ACTIVE]: formatCreditActiveInformation,
  [CreditState.SETTLE]: formatCreditSeattleInformation,
  [CreditState.NEXT_PAYMENTS]: formatCreditActiveInformation,
};

export const toCreditTable = (state: CreditStateValue, credits: FinavelCredit[]) =>
  formatters[state](credits);

/** Whether a member has a credit line, or why not. */
export interface FinavelAvailability {
  disponibilidad: boolean;
  codigo: number;
  /** What she could have, in pesos. */
  importe?: number;
  /** The lines of the message to a member without credit. */
  texto?: string[] | null;
}

export interface FinavelAccountSummary {
  linea?: { credito?: number; disponible?: number };
  sobrante?: number;
  estado?: string;
  proximo?: { pago?: number };
  saldo?: { liquida?: number; final?: number };
  activacion?: { fecha?: string };
}

export interface FinavelCredits {
  estado?: string;
  totalRegistros?: number;
  data?: FinavelCredit[];
}

export interface FinavelCreditList {
  creditos?: FinavelCredits;
}

/** What a member will pay on one credit. */
export interface CreditPaymentLine {
  id_credito: number;
  importe: number;
}

interface ReferenceWay {
  /** The first line explains how to pay, with the codes in it. */
  texto?: string[];
  referencia: string | number;
}

export interface FinavelPaymentReference {
  referencias?: {
    bbva?: ReferenceWay & { convenio: string | number };
    datalogic?: ReferenceWay;
    tienda?: ReferenceWay;
  };
}

/** The codes of an availability, by what they mean. */
const CREDIT_STATUS = {
  WITH_CREDIT: [3, 6],
  PRE_AUTHORIZED: [1, 11],
  UNDER_REVISION: 5,
};

export const STATUSES = {
  WITH_CREDIT: 'with-credit',
  PRE_AUTHORIZED: 'pre-authorized',
  UNDER_REVISION: 'under-revision',
  NON_AUTHORIZED: 'non-authorized',
} as const;

export const getCreditStatus = (availability?: FinavelAvailability) => {
  const code = availability?.codigo ?? 0;
  if (CREDIT_STATUS.PRE_AUTHORIZED.includes(code)) return STATUSES.PRE_AUTHORIZED;
  if (code === CREDIT_STATUS.UNDER_REVISION) return STATUSES.UNDER_REVISION;
  return CREDIT_STATUS.WITH_CREDIT.includes(code) ? STATUSES.WITH_CREDIT : STATUSES.NON_AUTHORIZED;
};
