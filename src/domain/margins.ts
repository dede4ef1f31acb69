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

export const DEFAULT_MARGIN = 30;

/** One choice of margin, in percent. */
export interface MarginOption {
  label: string;
  value: number;
}

export const marginsToApply = (): MarginOption[] =>
  [10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 150, 200, 250, 300].map((value) => ({
    value,
    label: `+${value}%`,
  }));

/** A margin that was typed or saved. */
export const createMarginType = (value: number | string): MarginOption => ({
  label: String(value),
  value: Number(value),
});

const choicesBetween = (lowest: number, highest: number) =>
  marginsToApply().filter(({ value }) => value >= lowest && value <= highest);

/** What can be chosen for each field, what is saved where nothing was, and for which products it is. */
export const marginBands = {
  earnings_margin: {
    margins: choicesBetween(20, 100),
    fallback: '30',
    products: 'todos tus productos',
  },
  earnings_margin_1: {
    margins: choicesBetween(40, 300),
    fallback: '40',
    products: 'los productos entre $1 y $299',
  },
  earnings_margin_2: {
    margins: choicesBetween(30, 100),
    fallback: '40',
    products: 'los productos entre $300 y $499',
  },
  earnings_margin_3: {
    margins: choicesBetween(30, 90),
    fallback: '30',
    products: 'los productos entre $500 y $999',
  },
  earnings_margin_4: {
    margins: choicesBetween(20, 80),
    fallback: '20',
    products: 'los productos de $1,000 o más',
  },
} as const;

/** The type that saved margins stand for. */
export const getMarginType = (margins: Partial<EarningsMargin>): MarginType => {
  if (margins.cv_suggested_margin) return 'cv-suggested';
  return margins.custom_range_margin ? 'custom' : 'general';
};

/** What changes when another type is chosen: no field that counts then is left without a margin. */
export const chooseMarginType = (
  type: MarginType,
  margins: Partial<EarningsMargin>,
): Partial<EarningsMargin> => {
  const modes = {
    cv_suggested_margin: type === 'cv-suggested',
    custom_range_margin: type === 'custom',
  };
  if (type === getMarginType(margins)) return modes;
  // Under the other types the backend keeps a 1 in its place.
  if (type === 'general') return { ...modes, earnings_margin: String(DEFAULT_MARGIN) };
  return type === 'custom' ? { ...getMarginsToSave(type, margins) } : modes;
};

/** What is saved for a type, from the margins as they were edited. */
export const getMarginsToSave = (
  type: MarginType,
  edited: Partial<EarningsMargin>,
): Partial<EarningsMargin> => {
  const modes = {
    cv_suggested_margin: type === 'cv-suggested',
    custom_range_margin: type === 'custom',
  };
  const take = (field: keyof typeof marginBands) => edited[field] || marginBands[field].fallback;
  if (type === 'general') return { ...modes, earnings_margin: take('earnings_margin') };
  if (type === 'cv-suggested') {
    return {
      ...modes,
      earnings_margin: '1',
      cv_suggested_default_margin: edited.cv_suggested_default_margin || 0,
    };
  }
  return {
    ...modes,
    earnings_margin: '1',
    earnings_margin_1: take('earnings_margin_1'),
    earnings_margin_2: take('earnings_margin_2'),
    earnings_margin_3: take('earnings_margin_3'),
    earnings_margin_4: take('earnings_margin_4'),
  };
};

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
