import { getSuggestedSellingPrice } from './margins';
import { calculateDiscountForSocia, calculateSellingPrice, getSpecialPriceByStore } from './prices';
import type { ProductFull, ProductPromotion } from './product';
import { getPriceList, getReduction, getResale, type Viewer } from './viewerPrice';

interface MemberPriceDetail {
  customerPrice: number;
  memberPrice: number;
  discount: number;
  /** In percent; both are null while she sells at the suggested prices. */
  margin: number | null;
  savedMargin: number | null;
  sellingPrice: number;
  profit: number;
}

interface MemberPriceQuestion {
  product: ProductFull;
  viewer: Viewer;
  /** Without one, the dearest size counts. */
  sizeSku?: string;
  promotion: ProductPromotion | null;
  /** One that she is trying out, in place of the saved one. */
  margin?: number;
}

/** How a member's price comes about, and what is left for her. Null for a product without prices. */
export const getMemberPriceDetail = ({
  product,
  viewer,
  sizeSku,
  promotion,
  margin,
}: MemberPriceQuestion): MemberPriceDetail | null => {
  const list = getPriceList(product, sizeSku);
  const listed = getReduction(promotion)?.discounted_price ?? list.member.price;
  const resale = getResale(list, 'price', promotion, viewer);
  if (listed === null || !resale) return null;
  const memberPrice = getSpecialPriceByStore(listed, viewer.storeId);
  const sellingPrice =
    margin === undefined || resale.margin === null
      ? resale.price
      : calculateSellingPrice(memberPrice, margin);
  const publicPrice = getSpecialPriceByStore(list.customer.price ?? listed, viewer.storeId);
  const customerPrice = viewer.margins.cv_suggested_margin
    ? getSuggestedSellingPrice(publicPrice, memberPrice, viewer.margins)
    : publicPrice;
  return {
    customerPrice,
    memberPrice,
    discount: calculateDiscountForSocia(customerPrice, memberPrice),
    savedMargin: resale.margin,
    margin: resale.margin === null ? null : (margin ?? resale.margin),
    sellingPrice,
    profit: calculateDiscountForSocia(sellingPrice, memberPrice),
  };
};
