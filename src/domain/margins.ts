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
