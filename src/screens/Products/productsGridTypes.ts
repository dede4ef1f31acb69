import type { ReactElement } from 'react';
import type { SearchHit } from '@/domain/search';

export interface ProductsGridProps {
  data: SearchHit[];
  columns: number;
  renderItem: (hit: SearchHit) => ReactElement;
  /** Called when the end comes near, unless the next products are on their way. */
  onLoadMoreItems: () => void;
  moreLoading: boolean;
  ListHeaderComponent: ReactElement;
  /** Between header and products, and in sight while those scroll. */
  stickyBar: ReactElement | false;
  /** Stands in for the products while there are none. */
  ListEmptyComponent: ReactElement | null;
  /** Stands below the products. */
  ListFooterComponent: ReactElement | null;
}
