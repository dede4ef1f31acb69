import type { RecommendedProduct } from '@/domain/search';

export interface RelatedProductsListProps {
  products: RecommendedProduct[];
  /** Shows another product on the same page, from its top. Loads it, too. */
  setUrlKey: (urlKey: string) => void;
  /** Decides only what stands for a missing picture. */
  isFootwear: boolean;
  /** The products are parts of one bundle. */
  isSuperPaquete?: boolean;
  testID?: string;
}

/** Cards to swipe through. */
export const RelatedProductsList = (_props: RelatedProductsListProps) => null;
