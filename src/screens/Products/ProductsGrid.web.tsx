import {
  type CSSProperties,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import type { SearchHit } from '@/domain/search';
import { gridStyles } from './gridStyles';
import type { ProductsGridProps } from './productsGridTypes';
import { ScrollToTop } from './ScrollToTop';

/** The products of a listing in rows, however many there are. */
export const ProductsGrid = ({
  data,
  columns,
  renderItem,
  onLoadMoreItems,
  moreLoading,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
}: ProductsGridProps) => {
  const list = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLDivElement>(null);
  const [isFarDown, setFarDown] = useState(false);
  // More products are drawn in the pauses of scrolling.
  const drawn = useDeferredValue(data);
  const isBusy = moreLoading || drawn !== data;
  const loadMore = useEffectEvent(onLoadMoreItems);

  useEffect(() => {
    if (isBusy || !end.current) return;
    const observer = new IntersectionObserver(([entry]) => entry?.isIntersecting && loadMore(), {
      root: list.current,
      rootMargin: '0px 0px 100%',
    });
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [isBusy]);

  return (
    <>
      <div
        ref={list}
        style={scrolling}
        onScroll={({ currentTarget }) => setFarDown(currentTarget.scrollTop > window.innerHeight)}
      >
        <View style={gridStyles.content}>
          {ListHeaderComponent}
          {data.length === 0 && ListEmptyComponent}
          {data.length > 0 && (
            <Rows
              hits={drawn.length > 0 ? drawn : data}
              columns={columns}
              renderItem={renderItem}
            />
          )}
          <div ref={end} />
          {ListFooterComponent}
        </View>
      </div>
      {isFarDown && (
        <ScrollToTop onPress={() => list.current?.scrollTo({ top: 0, behavior: 'smooth' })} />
      )}
    </>
  );
};

interface RowsProps extends Pick<ProductsGridProps, 'columns' | 'renderItem'> {
  hits: SearchHit[];
}

const Rows = ({ hits, columns, renderItem }: RowsProps) =>
  Array.from({ length: Math.ceil(hits.length / columns) }, (_, row) => {
    const inRow = hits.slice(row * columns, (row + 1) * columns);
    return (
      <div
        key={inRow[0]?._id}
        style={{ ...resting, gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}
      >
        {inRow.map(renderItem)}
      </div>
    );
  });

const scrolling: CSSProperties = { flex: 1, minHeight: 0, overflowY: 'auto' };

/** The browser leaves out the rows that are far from the screen, and remembers their height. */
const resting: CSSProperties = {
  display: 'grid',
  gap: 8,
  paddingBottom: 8,
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 320px',
};
