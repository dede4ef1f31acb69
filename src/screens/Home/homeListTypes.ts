import type { ReactElement, ReactNode } from 'react';
import type { ListedBlock } from './homeContent';

export interface HomeListProps {
  header: ReactElement;
  /** Stays in sight below the search bar. */
  strip?: ReactNode;
  /** Above the blocks, and scrolls with them. */
  notice?: ReactNode;
  blocks: ListedBlock[];
  renderBlock: (block: ListedBlock) => ReactNode;
  /** Shown while there are no blocks. */
  placeholder: ReactElement | false;
  onScroll: () => void;
}
