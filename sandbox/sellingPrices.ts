import type { EarningsMargins } from './earningsMargins';

const inCents = (amount: number) => Math.round(amount * 100);
const wholePesos = (amount: number) => Math.ceil(inCents(amount) / 100);

/** The prices of a client's list end in 0, 5 or 9. */
const listPrice = (amount: number) => {
  const pesos = wholePesos(amount);
  const last = pesos % 10;
  if (last > 5) return pesos - last + 9;
  return last > 0 ? pesos - last + 5 : pesos;
};

const marginFor = (memberPrice: number, margins: EarningsMargins) => {
  if (!margins.custom_range_margin) return margins.earnings_margin;
  const bands = [margins.earnings_margin_1, margins.earnings_margin_2, margins.earnings_margin_3];
  const band = [300, 500, 1000].findIndex((limit) => memberPrice < limit);
  return bands[band] ?? margins.earnings_margin_4 ?? margins.earnings_margin;
};

/** What a member asks of her clients for a product. */
export const clientPriceOf = (
  price: { member: number; customer: number },
  margins: EarningsMargins,
): number => {
  const withMargin = (amount: number, percent: number | string) =>
    (amount * (100 + Number(percent))) / 100;
  if (!margins.cv_suggested_margin) {
    return listPrice(withMargin(price.member, marginFor(price.member, margins)));
  }
  return price.customer > price.member
    ? price.customer
    : wholePesos(withMargin(price.customer, margins.cv_suggested_default_margin));
};

export interface Installments {
  weekly_payments: number;
  installment_weeks: number;
  downpayment: number;
}

/** A price paid week by week; nothing when she doesn't sell that way. */
export const installmentsOf = (
  price: number,
  margins: EarningsMargins,
): Installments | undefined => {
  const { weekly_installments, installment_weeks, installment_percentage } = margins;
  if (!weekly_installments || !installment_weeks) return undefined;
  const total = wholePesos((price * (100 + Number(installment_percentage))) / 100);
  const downpayment = margins.downpayment
    ? wholePesos((total * Number(margins.downpayment_percentage)) / 100)
    : 0;
  return {
    weekly_payments: wholePesos((total - downpayment) / installment_weeks),
    installment_weeks,
    downpayment,
  };
};
