import { type EarningsMargin, getMarginByPrice, getMarginType } from './margins';
import { applyCorvessaRounding, getMultiplierByPercentage, percentOf, roundUp } from './prices';

/** On what costs a member this much, margins and payments are shown by example. */
export const BASE_EXAMPLE_PRICE_REFERENCE = 1000;

/** The margin that counts for the example, in percent. */
const getExampleMargin = (margins: Partial<EarningsMargin>): number => {
  if (getMarginType(margins) === 'cv-suggested') {
    return Number(margins.cv_suggested_default_margin) || 0;
  }
  return getMarginByPrice(BASE_EXAMPLE_PRICE_REFERENCE, margins);
};

export interface PriceExample {
  /** In pesos. */
  earning: number;
  priceWithMargin: number;
  /** What paying by the week adds, in percent. */
  weeklyExtra: number;
  finalPrice: number;
  downPayment: number;
  weeklyAmount: number;
  weeks: number;
  hasWeeklyPayments: boolean;
  hasDownPayment: boolean;
}

/** What these margins and terms make of the example. */
export const getPriceExample = (margins: Partial<EarningsMargin>): PriceExample => {
  const margin = getExampleMargin(margins);
  const hasWeeklyPayments = Boolean(margins.weekly_installments);
  const hasDownPayment = Boolean(margins.downpayment);
  const weeklyExtra = hasWeeklyPayments ? Number(margins.installment_percentage) || 0 : 0;
  const weeks = margins.installment_weeks || 1;
  const priceWithMargin = getMultiplierByPercentage(margin) * BASE_EXAMPLE_PRICE_REFERENCE;
  const price = roundUp(getMultiplierByPercentage(weeklyExtra) * priceWithMargin);
  const downPayment = roundUp((price * (Number(margins.downpayment_percentage) || 1)) / 100);
  return {
    earning: percentOf(BASE_EXAMPLE_PRICE_REFERENCE, margin),
    priceWithMargin,
    weeklyExtra,
    finalPrice: applyCorvessaRounding(price),
    downPayment,
    weeklyAmount: roundUp((price - (hasDownPayment ? downPayment : 0)) / weeks),
    ...{ weeks, hasWeeklyPayments, hasDownPayment },
  };
};
