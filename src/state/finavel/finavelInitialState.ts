import {
  CreditState,
  type CreditStateValue,
  type CreditTableRow,
  type FinavelAccountSummary,
  type FinavelAvailability,
  type FinavelCredits,
  type FinavelPaymentReference,
} from '@/domain/credit';
import { Status } from '@/utils/status';

export interface FinavelState {
  summary: FinavelAccountSummary;
  tableInfo: Record<CreditStateValue, { data: CreditTableRow[] }>;
  tableStatus: Status;
  availability?: FinavelAvailability;
  /** What the member's last promise is to be paid with, and how much that is. */
  paymentReference?: FinavelPaymentReference;
  paymentTotal?: number;
  /** The active ones. */
  credits: FinavelCredits;
  /** Of the summary. */
  status: Status;
  creditsStatus: Status;
  paymentReferenceStatus: Status;
  /** The credit service's own; it never sees the session's. */
  token: string | null;
}

export const INITIAL_STATE: FinavelState = {
  summary: {},
  tableInfo: {
    [CreditState.PAY]: { data: [] },
    [CreditState.FUTURES]: { data: [] },
    [CreditState.ACTIVE]: { data: [] },
    [CreditState.SETTLE]: { data: [] },
    [CreditState.NEXT_PAYMENTS]: { data: [] },
  },
  tableStatus: Status.IDLE,
  availability: undefined,
  paymentReference: undefined,
  paymentTotal: undefined,
  credits: {},
  status: Status.IDLE,
  creditsStatus: Status.IDLE,
  paymentReferenceStatus: Status.IDLE,
  token: null,
};
