import { useWindowDimensions } from 'react-native';
import { CarouselView } from '@/components/kit/CarouselView/CarouselView';
import type { RecommendedProduct } from '@/domain/search';
import { RelatedCard } from './RelatedCard';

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

/** On a tablet more of them stand side by side. */
const WIDEST = 300;
const HEIGHT = 350;

/** Cards to swipe through. */
export const RelatedProductsList = ({
  products,
  setUrlKey,
  isFootwear,
  isSuperPaquete = false,
  testID,
}: RelatedProductsListProps) => {
  const width = Math.min(useWindowDimensions().width * 0.75, WIDEST);
  return (
    <CarouselView
      data={products}
      width={width}
      height={HEIGHT}
      // With the cards' own margin, in line with the title.
      inset={8}
      accessibilityLabel="Productos"
      testID={testID}
      renderItem={({ item, isNear }) => (
        <RelatedCard
          product={item}
          isNear={isNear}
          isFootwear={isFootwear}
          isTagged={Boolean(item.is_new) || isSuperPaquete}
          onPress={() => setUrlKey(item.url_key)}
        />
      )}
    />
  );
};
