import { SEGUNDO_AL_50 } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { findCustomAttribute } from './attributes';
import {
  areMarginsKnown,
  type EarningsMargin,
  getMarginByPrice,
  getSuggestedSellingPrice,
} from './margins';
import {
  calculateSellingPrice,
  getProductPricesBySize,
  getSpecialPriceByStore,
  roundUp,
  subtract,
  toAmount,
  toCents,
} from './prices';
import type { ProductFull, ProductPromotion } from './product';
import {
  findCurrentPromotion,
  getMinimumDiscount,
  getPercentage,
  getPercentageFromPromo,
  getPrices,
  hasValidDiscount,
  USUAL_MINIMUM_DISCOUNT,
} from './promotions';
import type { ProductSummary } from './search';

/** Who looks at a price. */
export interface Viewer {
  isSocia: boolean;
  /** A member is showing her phone to a client, who must not see what the member pays. */
  clientMode: boolean;
  storeId?: number;
  margins: Partial<EarningsMargin>;
}

/** Everything that a card, a row or the product page says about a price. Amounts are in pesos. */
export interface ViewerPrice {
  /** What one piece costs the viewer, or null when it isn't known. */
  price: number | null;
  /** The higher price to strike through beside it. */
  previousPrice: number | null;
  /** What the dearest size costs, where sizes differ: "Desde: $399 - $599". */
  maxPrice: number | null;
  /** How far `price` lies below `previousPrice`, when that is worth announcing. */
  discountPercentage: number | null;
  /** What the season had already taken off before the promotion came on top. */
  season: { percentage: number; previousPrice: number | null } | null;
  promotion: ProductPromotion | null;
  /** The name of the campaign's picture that is laid over the product's own. */
  promotionPicture: string | null;
  offerFlag: string;
  /** For members: what everybody else pays, and what she asks of her clients and earns. */
  publicPrice: number | null;
  resale: Resale | null;
}

export interface Resale {
  price: number;
  profit: number;
  /** In percent; null while she sells at the suggested prices. */
  margin: number | null;
}

type PricedSummary = Pick<
  ProductSummary,
  | 'price_member'
  | 'price_customer'
  | 'previous_price'
  | 'previous_price_customer'
  | 'max_price_member'
  | 'max_price_customer'
  | 'offer_flag'
  | 'offer_flag_customer'
  | 'promotions'
>;

/** The price on a card or in a row. `minimumDiscount`, in percent, holds for every offer alike. */
export const getSummaryPrice = (
  product: PricedSummary,
  viewer: Viewer,
  minimumDiscount?: number,
): ViewerPrice =>
  getViewerPrice(
    {
      member: {
        price: toAmount(product.price_member),
        previousPrice: toAmount(product.previous_price),
        maxPrice: toAmount(product.max_price_member),
        offerFlag: product.offer_flag,
      },
      customer: {
        price: toAmount(product.price_customer),
        previousPrice: toAmount(product.previous_price_customer),
        maxPrice: toAmount(product.max_price_customer),
        offerFlag: product.offer_flag_customer,
      },
      promotions: product.promotions,
    },
    viewer,
    minimumDiscount,
  );

/** The price on the product's page: of the chosen size, or of the dearest while none is chosen. */
export const getProductPrice = (
  product: ProductFull,
  viewer: Viewer,
  sizeSku?: string,
): ViewerPrice => getViewerPrice(getPriceList(product, sizeSku), viewer, USUAL_MINIMUM_DISCOUNT);

/** What the backend lists for the chosen size, or for the dearest while none is chosen. */
export const getPriceList = (product: ProductFull, sizeSku?: string): PriceList => {
  const { priceSocia, priceCustomer } = getProductPricesBySize(product, sizeSku);
  return {
    member: {
      price: priceSocia,
      previousPrice: toAmount(findCustomAttribute('previous_price', product)),
      maxPrice: null,
      offerFlag: product.offer_flag,
    },
    customer: {
      price: priceCustomer,
      previousPrice: toAmount(findCustomAttribute('previous_price_customer', product)),
      maxPrice: null,
      offerFlag: product.offer_flag_customer,
    },
    promotions: product.promotions,
  };
};

/**
 * What the price box speaks of. A member's clients read from which price on they can have the product:
 * with a margin for each price band, that need not be the price of the cheapest size.
 */
export const getBoxPriceList = (
  product: ProductFull,
  viewer: Viewer,
  promotion: ProductPromotion | null,
  sizeSku?: string,
): PriceList => {
  const list = getPriceList(product, sizeSku);
  if (sizeSku || !viewer.isSocia || !viewer.clientMode) return list;
  const ask = (each: PriceList) =>
    getResale(each, 'price', promotion, viewer)?.price ?? Number.POSITIVE_INFINITY;
  return product.children
    .map(({ sku }) => getPriceList(product, sku))
    .reduce((lowest, each) => (ask(each) < ask(lowest) ? each : lowest), list);
};

interface ListedPrice {
  price: number | null;
  previousPrice: number | null;
  maxPrice: number | null;
  offerFlag?: string;
}

export interface PriceList {
  member: ListedPrice;
  customer: ListedPrice;
  promotions?: ProductPromotion[];
}

type Reduction = { discounted_price: number } | null;

const getViewerPrice = (list: PriceList, viewer: Viewer, minimumDiscount?: number): ViewerPrice => {
  const listed = viewer.isSocia ? list.member : list.customer;
  const promotion = findCurrentPromotion(list.promotions, viewer.isSocia);
  const priceless: ViewerPrice = {
    price: null,
    previousPrice: null,
    maxPrice: null,
    discountPercentage: null,
    season: null,
    promotion,
    promotionPicture: null,
    offerFlag: listed.offerFlag ?? '',
    publicPrice: null,
    resale: null,
  };
  if (listed.price === null) return priceless;
  if (viewer.isSocia && viewer.clientMode) {
    return { ...priceless, ...getClientPrice(list, promotion, viewer) };
  }

  const before = listed.previousPrice ?? 0;
  const reduction = getReduction(promotion);
  const seasonDiscount = getSeasonDiscount(listed, minimumDiscount);
  const percentage = reduction
    ? getPercentage(listed.price, reduction.discounted_price)
    : seasonDiscount.percentage;
  const isDiscounted =
    promotion?.name !== SEGUNDO_AL_50 && (reduction ? percentage > 0 : seasonDiscount.isValid);
  const promotionPicture = getPromotionPicture(promotion, isDiscounted);
  const { price, previousPrice } = getPrices(reduction, before, listed.price, viewer.storeId);
  return {
    ...priceless,
    price,
    previousPrice: isDiscounted ? previousPrice : null,
    // A promotion's price holds for every size. Only the lower end follows the store; the highest price
    // is shown as it is listed. Where a store sells for less, that alone makes no range.
    maxPrice: reduction ? null : getUpperEnd(Math.max(price, listed.price), listed.maxPrice),
    discountPercentage: isDiscounted ? percentage : null,
    season: promotion && getSeason(before, listed.price, viewer.storeId),
    promotionPicture,
    publicPrice: viewer.isSocia ? inStore(list.customer.price, viewer) : null,
    resale: viewer.isSocia ? getResale(list, 'price', promotion, viewer) : null,
  };
};

/** What the member's clients see: one amount that they can pay, and nothing that she pays. */
const getClientPrice = (list: PriceList, promotion: ProductPromotion | null, viewer: Viewer) => {
  const resale = getResale(list, 'price', promotion, viewer);
  const dearest = getResale(list, 'maxPrice', promotion, viewer);
  if (!resale) return {};
  // With a margin for each price band, the size that costs her most may be the cheapest for them.
  const ends = [resale, dearest ?? resale].map(({ price }) => roundUp(price));
  const price = Math.min(...ends);
  return { price, maxPrice: getUpperEnd(price, Math.max(...ends)) };
};

/** What a member asks of her clients, and what is left for her. Null while nobody knows her margins. */
export const getResale = (
  list: PriceList,
  size: 'price' | 'maxPrice',
  promotion: ProductPromotion | null,
  viewer: Viewer,
): Resale | null => {
  const { margins } = viewer;
  const reduction = getReduction(promotion);
  const cost = inStore(reduction?.discounted_price ?? list.member[size], viewer);
  const publicPrice = inStore(list.customer[size], viewer);
  if (cost === null || !areMarginsKnown(margins)) return null;
  const withProfit = (price: number, margin: number | null) => ({
    price,
    profit: subtract(price, cost),
    margin,
  });
  if (!margins.cv_suggested_margin) {
    const margin = getMarginByPrice(cost, margins);
    return withProfit(calculateSellingPrice(cost, margin), margin);
  }
  // She asks what the shop asks of everybody: a promotion for members alone is her gain.
  if (reduction && promotion?.client_type !== 'MEMBER') return withProfit(cost, null);
  return publicPrice === null
    ? null
    : withProfit(getSuggestedSellingPrice(publicPrice, cost, margins), null);
};

const inStore = (amount: number | null, { storeId }: Viewer): number | null =>
  amount === null ? null : getSpecialPriceByStore(amount, storeId);

const getUpperEnd = (price: number | null, maxPrice: number | null): number | null =>
  price !== null && maxPrice !== null && toCents(maxPrice) > toCents(price) ? maxPrice : null;

/** What the season has taken off the listed price; the share is the same in every store. */
export const getSeasonDiscount = (
  { price, previousPrice, offerFlag }: ListedPrice,
  minimum = getMinimumDiscount(offerFlag ?? ''),
): { percentage: number; isValid: boolean } => {
  const [before, now] = [previousPrice ?? 0, price ?? 0];
  const percentage = before > 0 ? getPercentageFromPromo(null, before, now) : -1;
  return { percentage, isValid: hasValidDiscount(before, now, percentage, minimum) };
};

/** A second piece at half price leaves the price of the first as it is. */
export const getReduction = (promotion: ProductPromotion | null): Reduction =>
  promotion?.discounted_price && promotion.name !== SEGUNDO_AL_50
    ? { discounted_price: promotion.discounted_price }
    : null;

const getSeason = (previousPrice: number, price: number, storeId?: number) => {
  if (toCents(previousPrice) < toCents(price)) return null;
  const percentage = getPercentage(previousPrice, price);
  return {
    percentage,
    previousPrice: percentage >= 10 ? getSpecialPriceByStore(previousPrice, storeId) : null,
  };
};

/** Named after the promotion; one of its own is set for plain discounts during a campaign. */
const getPromotionPicture = (
  promotion: ProductPromotion | null,
  isDiscounted: boolean,
): string | null => {
  if (promotion?.name) return promotion.name;
  const { active, image } = remoteConfigs.promotionImage();
  return (promotion || (isDiscounted && active)) && image ? image : null;
};
