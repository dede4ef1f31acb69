import { getMultiplierByPercentage, toCents } from './prices';

/** What a member earns on what she sells, in percent, and how her clients may pay. */
export interface EarningsMargin {
  earnings_margin: number | string;
  earnings_margin_1: number | string;
  earnings_margin_2: number | string;
  earnings_margin_3: number | string;
  earnings_margin_4: number | string;
  custom_range_margin: boolean;
  cv_suggested_margin: boolean;
  cv_suggested_default_margin: number | string;
  weekly_installments: boolean;
  installment_weeks: number;
  installment_percentage: number | string;
  downpayment: boolean;
  downpayment_percentage: number | string;
}

/** The margin suggested by the company, one for every price, or one for each price band. */
export type MarginType = 'cv-suggested' | 'general' | 'custom';

const DEFAULT_MARGIN = 30;

/** The field that holds the margin for what costs the member this much. */
export const getMarginField = (memberPrice: number, margins: Partial<EarningsMargin>) => {
  if (!margins.custom_range_margin) return 'earnings_margin';
  if (memberPrice < 300) return 'earnings_margin_1';
  if (memberPrice < 500) return 'earnings_margin_2';
  if (memberPrice < 1000) return 'earnings_margin_3';
  return 'earnings_margin_4';
};

export const getMarginByPrice = (memberPrice: number, margins: Partial<EarningsMargin>): number => {
  const margin = margins[getMarginField(memberPrice, margins)];
  return margin === undefined || margin === null || margin === '' ? DEFAULT_MARGIN : Number(margin);
};

/**
 * The company suggests that members sell at the public price. Where that is no more than what they
 * pay themselves, it suggests a margin on top.
 */
export const getSuggestedSellingPrice = (
  customerPrice: number,
  memberPrice: number,
  margins: Partial<EarningsMargin>,
): number =>
  toCents(customerPrice) === toCents(memberPrice)
    ? customerPrice * getMultiplierByPercentage(Number(margins.cv_suggested_default_margin ?? 0))
    : customerPrice;
