import { CreditState, type CreditStateValue, type CreditTableRow } from '@/domain/credit';
import { formatStringDate } from '@/utils/dates';
import { formatPrice } from '@/utils/formatting';

/** One line of a card. */
export interface CreditInfoRow {
  id: string;
  label: string;
  value: string;
  bold?: boolean;
}

type Field = keyof CreditTableRow;
type Row = [id: Field | 'id', label: string, value: string, bold?: boolean];

const card = (...rows: Row[]): CreditInfoRow[] =>
  rows.map(([id, label, value, bold]) => ({ id, label, value, bold }));

const given = (value?: number | string) => String(value ?? '-');
const money = (amount?: number | string) => formatPrice(amount, true);
const day = (date?: string) => formatStringDate(date, 'yyyy-MM-dd');

const paymentMadeData = (payment: CreditTableRow) =>
  card(
    ['id', 'Crédito Nº', given(payment.creditId)],
    ['paymentImport', 'Importe de pago', money(payment.paymentImport), true],
    ['paymentDate', 'Fecha de pago', day(payment.paymentDate) || '-'],
    ['originalBalance', 'Saldo original', money(payment.originalBalance)],
    ['newBalance', 'Nuevo Saldo', money(payment.newBalance)],
  );

const creditActiveData = (credit: CreditTableRow) =>
  card(
    ['creditId', 'Crédito Nº', given(credit.creditId)],
    ['purchaseDate', 'Fecha de compra', day(credit.purchaseDate) || '-'],
    ['delay', 'Periodos de retraso', given(credit.delay)],
    ['minimalPay', 'Pago mínimo', money(credit.minimalPay), true],
    ['currentBalance', 'Saldo actual', money(credit.currentBalance)],
    ['settleAmount', 'Importe para liquidar', money(credit.settleAmount)],
    ['settleToDate', 'Fecha para liquidar a 28 días', day(credit.settleToDate) || '-'],
  );

const creditSettleData = (credit: CreditTableRow) =>
  card(
    ['creditId', 'Crédito Nº', given(credit.creditId)],
    ['purchaseDate', 'Fecha de compra', day(credit.purchaseDate) || '-'],
    ['originalBalance', 'Saldo original', money(credit.originalBalance), true],
    ['settleDate', 'Liquidado el', day(credit.settleDate)],
    ['moratorium', 'Moratorio', money(credit.moratorium)],
    ['extemporaneous', 'Extemporaneo', money(credit.extemporaneous)],
    ['paid', 'Pagado', money(credit.paid)],
    ['rewarded', 'Bonificado', money(credit.rewarded)],
  );

const cards = {
  [CreditState.PAY]: paymentMadeData,
  [CreditState.FUTURES]: creditActiveData,
  [CreditState.ACTIVE]: creditActiveData,
  [CreditState.SETTLE]: creditSettleData,
  [CreditState.NEXT_PAYMENTS]: creditActiveData,
};

/** The cards of a list: payments made with the latest first, the others as the credit service sorts them. */
export const getFormattedData = (
  state: CreditStateValue,
  rows: CreditTableRow[],
): CreditInfoRow[][] => {
  const sorted =
    state === CreditState.PAY
      ? [...rows].sort((a, b) => (b.paymentDate ?? '').localeCompare(a.paymentDate ?? ''))
      : rows;
  return sorted.map(cards[state]);
};
