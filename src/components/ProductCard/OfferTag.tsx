/*
 * Passes the offer flag and the product's first label through the promotion rules and hands the
 * resulting text, colour and stock state to the shared label.
 */
import { PromotionLabel } from '@/components/PromotionLabel/PromotionLabel';
import { getColor } from '@/components/PromotionLabel/promotionColors';
import { getProductTags } from '@/domain/promotions';
import type { ProductSummary } from '@/domain/search';

interface OfferTagProps {
  product: ProductSummary;
  /** The viewer's own. */
  offerFlag: string;
}

/** Names the product's offer, or says that it is new. */
export const OfferTag = ({ product, offerFlag }: OfferTagProps) => {
  const { promotionTag, isTag } = getProductTags(offerFlag, product.labels?.[0]);
  // An offer outranks novelty: a new product that has a promotionTag isn't marked as new.
  const isNew = Boolean(product.is_new) && !promotionTag;
  return (
    <PromotionLabel
      offerLabel={promotionTag}
      isNew={isNew}
      inventory={Boolean(product.inventory)}
      color={getColor(offerFlag, isNew, isTag)}
    />
  );
};
