import { ANY_DISCOUNT_FLAGS } from '@/config/constants';
import { getServerTime } from '@/utils/serverClock';
import { getSpecialPriceByStore, toCents } from './prices';
import type { ProductPromotion } from './product';

/** Whether the promotion is running and meant for this kind of customer. */
export const findPromoB = (promotion: ProductPromotion, isMember: boolean): boolean => {
  if (!isRunning(promotion)) return false;
  if (promotion.client_type === 'ANY') return [1, 2].includes(promotion.required_quantity);
  return (
    promotion.required_quantity === 1 &&
    promotion.client_type === (isMember ? 'MEMBER' : 'CUSTOMER')
  );
};

// The backend writes Mexico City's time with the mark of universal time, and means that wherever she is.
const isRunning = ({ end_date }: ProductPromotion): boolean =>
  Date.parse(end_date?.replace(/\.000Z$/, '-06:00') ?? '') >= getServerTime();

/** The promotion that a product's price follows. */
export const findCurrentPromotion = (
  promotions: ProductPromotion[] | null | undefined,
  isMember: boolean,
): ProductPromotion | null =>
  promotions?.find((promotion) => findPromoB(promotion, isMember)) ?? null;

/** Whether the promotion is a bundle that members buy several products of. */
export const findSuperPaquetePromo = (promotion: ProductPromotion, offerFlag?: string): boolean =>
  promotion.required_quantity > 1 &&
  promotion.client_type === 'MEMBER' &&
  offerFlag === 'Súper paquete';

/** How far the lower price lies below the higher one, in whole percent. */
export const getPercentage = (higher: number, lower: number): number =>
  Math.round(((toCents(higher) - toCents(lower)) * 100) / toCents(higher));

/** What the promotion takes off the price or, without one, what the season took off the old price. */
export const getPercentageFromPromo = (
  promotion: ReducedPrice | null,
  previousPrice: number,
  price: number,
): number =>
  promotion
    ? getPercentage(price, promotion.discounted_price)
    : getPercentage(previousPrice, price);

type ReducedPrice = { discounted_price: number };

/** The price and the one it replaces, as the chosen store asks them. */
export const getPrices = (
  promotion: ReducedPrice | null,
  previousPrice: number,
  price: number,
  storeId?: number,
): { price: number; previousPrice: number } => ({
  price: getSpecialPriceByStore(promotion ? promotion.discounted_price : price, storeId),
  previousPrice: getSpecialPriceByStore(promotion ? price : previousPrice, storeId),
});

/** Smaller reductions are not announced. */
export const USUAL_MINIMUM_DISCOUNT = 10;

/** Some offers always count. */
export const getMinimumDiscount = (offerFlag: string): number =>
  ANY_DISCOUNT_FLAGS.includes(offerFlag) ? 1 : USUAL_MINIMUM_DISCOUNT;

export const hasValidDiscount = (
  previousPrice: number,
  price: number,
  percentage: number,
  minimum = USUAL_MINIMUM_DISCOUNT,
): boolean => toCents(previousPrice) > toCents(price) && percentage >= minimum;

/** The text of a product's tag: its offer or, where that says nothing, its label. */
export const getProductTags = (
  offerFlag?: string | null,
  label?: string | null,
): { promotionTag: string; isTag: boolean } =>
  offerFlag && offerFlag !== 'Ofertas'
    ? { promotionTag: offerFlag, isTag: false }
    : { promotionTag: label || '', isTag: Boolean(label) };
