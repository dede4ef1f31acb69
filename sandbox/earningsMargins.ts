import type { Customer } from './customerRecord';
import { recordsOf, type World } from './world';

/** What a member earns, in percent, and how her clients may pay. */
export interface EarningsMargins {
  earnings_margin: number | string;
  earnings_margin_1?: number | string;
  earnings_margin_2?: number | string;
  earnings_margin_3?: number | string;
  earnings_margin_4?: number | string;
  custom_range_margin: boolean;
  cv_suggested_margin: boolean;
  cv_suggested_default_margin: number | string;
  weekly_installments: boolean;
  installment_weeks: number;
  installment_percentage: number | string;
  downpayment: boolean;
  downpayment_percentage: number | string;
}

const savedMargins = recordsOf(() => new Map<string, Partial<EarningsMargins>>());

const firstMargins: EarningsMargins = {
  earnings_margin: 30,
  earnings_margin_1: 40,
  earnings_margin_2: 40,
  earnings_margin_3: 30,
  earnings_margin_4: 20,
  custom_range_margin: false,
  cv_suggested_margin: false,
  cv_suggested_default_margin: 20,
  weekly_installments: true,
  installment_weeks: 4,
  installment_percentage: 4,
  downpayment: false,
  downpayment_percentage: 40,
};

const WITHOUT_MARGINS = '100010';

/** Every member begins with a record, but one. */
export const savedMarginsOf = (
  world: World,
  { number }: Customer,
): Partial<EarningsMargins> | undefined =>
  savedMargins(world).get(number) ?? (number === WITHOUT_MARGINS ? undefined : firstMargins);

/** What counts, also of a record that lacks something. */
export const marginsOf = (world: World, member: Customer): EarningsMargins => ({
  ...firstMargins,
  ...savedMarginsOf(world, member),
});

/** The record is replaced: what is left out is gone. */
export const replaceMargins = (
  world: World,
  member: Customer,
  margins: Partial<EarningsMargins>,
): Partial<EarningsMargins> => {
  savedMargins(world).set(member.number, margins);
  return margins;
};
