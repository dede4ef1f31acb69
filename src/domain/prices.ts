import { remoteConfigs } from '@/config/remoteConfig';
import type { ProductFull, ProductSize } from './product';

/** The groups that a size's prices are listed for. */
export const CustomerGroup = { CUSTOMER_A: 4, CUSTOMER_B: 7, MEMBER: 1 } as const;

const customerGroups: number[] = [CustomerGroup.CUSTOMER_A, CustomerGroup.CUSTOMER_B];
const memberGroups: number[] = [CustomerGroup.MEMBER];

/** Fractions of a peso only compare and add up reliably as whole cents. */
export const toCents = (amount: number | string): number => Math.round(Number(amount) * 100);

/**
 * A typed amount with a point before its cents: "1,050" is a thousand and fifty pesos; "50,50" is what
 * some keyboards make of "50.50".
 */
export const writeWithPoint = (typed: string): string =>
  typed.replace(/,(?=\d{3}(\D|$))/g, '').replace(',', '.');

/** Without the crumbs that decimals leave when they are added up. */
export const sum = (amounts: (number | string)[]): number =>
  amounts.reduce<number>((cents, amount) => cents + toCents(amount), 0) / 100;

export const subtract = (amount: number, ...less: number[]): number =>
  less.reduce((cents, part) => cents - toCents(part), toCents(amount)) / 100;

/** What so many pieces cost at this price. */
export const multiply = (price: number | string, quantity: number): number =>
  (toCents(price) * quantity) / 100;

export const percentOf = (amount: number, percent: number): number =>
  Math.round((toCents(amount) * percent) / 100) / 100;

/** An amount from outside, or null where the backend leaves it out, empty or at zero. */
export const toAmount = (value?: number | string | null): number | null => Number(value) || null;

/** The prices of the chosen size; while none is chosen, those of the dearest one. */
export const getProductPricesBySize = (
  product: Pick<ProductFull, 'children'>,
  sizeSku?: string,
): { priceCustomer: number | null; priceSocia: number | null } => {
  const size = sizeSku
    ? (product.children.find(({ sku }) => sku === sizeSku) ?? product.children[0])
    : findDearestSize(product.children);
  return {
    priceCustomer: findTierPrice(size, customerGroups),
    priceSocia: findTierPrice(size, memberGroups),
  };
};

const findDearestSize = (sizes: ProductSize[]): ProductSize | undefined =>
  sizes.reduce<ProductSize | undefined>(
    (dearest, size) => (dearest && dearest.price >= size.price ? dearest : size),
    undefined,
  );

const findTierPrice = (size: ProductSize | undefined, groups: number[]): number | null =>
  toAmount(
    size?.tier_prices.find(({ customer_group_id }) => groups.includes(customer_group_id))?.value,
  );

/** Some stores sell at a factor of the list price. */
export const getSpecialPriceByStore = (price: number | string, storeId?: number): number => {
  const store = remoteConfigs.storesTaxesRatio().find(({ store_id }) => store_id === storeId);
  return Number(price) * (store?.tax_percent_multiplier ?? 1);
};

/** Up to the next whole peso that ends in 0, 5 or 9. */
export const applyCorvessaRounding = (value: number | string): number => {
  const cents = toCents(value);
  if (Number.isNaN(cents)) {
    // biome-ignore lint/suspicious/noConsole: a price that is no number is a mistake in our code
    console.warn(
      `Incorrect value: ${value} passed to applyCorvessaRounding in useCorvessaRounding`,
    );
    return 0;
  }
  const pesos = Math.ceil(cents / 100);
  const lastDigit = pesos % 10;
  if (lastDigit > 0 && lastDigit < 5) return pesos - lastDigit + 5;
  if (lastDigit > 5) return pesos - lastDigit + 9;
  return pesos;
};

/** Up to the next whole peso, whatever lies beyond the cents. */
export const roundUp = (amount: number): number => Math.ceil(toCents(amount) / 100);

/** What a member asks of her clients when she adds her margin. */
export const calculateSellingPrice = (memberPrice: number, percent: number): number =>
  applyCorvessaRounding(memberPrice + (memberPrice * percent) / 100);

export const calculateDiscountForSocia = (customerPrice: number, memberPrice: number): number =>
  subtract(customerPrice, memberPrice);

/** 12.5 % gives 1.13. */
export const getMultiplierByPercentage = (percent: number): number =>
  Math.round(100 + Number(percent)) / 100;
