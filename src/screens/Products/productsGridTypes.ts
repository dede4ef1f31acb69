import type { ReactElement } from 'react';
import type { SearchHit } from '@/domain/search';

/** How high the bar over a listing is. */
export const TOP_BAR = 48;

export interface ProductsGridProps {
  data: SearchHit[];
  columns: number;
  renderItem: (hit: SearchHit) => ReactElement;
  /** Called when the end comes near, unless the next products are on their way. */
  onLoadMoreItems: () => void;
  moreLoading: boolean;
  /** Over the list; it goes out of the way on the way down. */
  topBar: ReactElement | false;
  ListHeaderComponent: ReactElement;
  /** Between header and products, and in sight while those scroll. */
  stickyBar: ReactElement | false;
  /** Stands in for the products while there are none. */
  ListEmptyComponent: ReactElement | null;
  /** Stands below the products. */
  ListFooterComponent: ReactElement | null;
}
