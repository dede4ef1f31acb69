import {
  type CSSProperties,
  memo,
  startTransition,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import { ReturningBar } from '@/components/kit/ReturningBar/ReturningBar';
import { useReturningBar } from '@/components/kit/ReturningBar/useReturningBar';
import { ScrollToTop } from '@/components/kit/ScrollToTop/ScrollToTop';
import type { SearchHit } from '@/domain/search';
import { intoRows } from './gridRows';
import { gridStyles } from './gridStyles';
import { type ProductsGridProps, TOP_BAR } from './productsGridTypes';

/** The products of a listing in rows, however many there are. */
export const ProductsGrid = ({
  data,
  columns,
  renderItem,
  onLoadMoreItems,
  moreLoading,
  topBar,
  ListHeaderComponent,
  stickyBar,
  ListEmptyComponent,
  ListFooterComponent,
}: ProductsGridProps) => {
  const list = useRef<HTMLDivElement>(null);
  const start = useRef<HTMLDivElement>(null);
  const end = useRef<HTMLDivElement>(null);
  const [isFarDown, setFarDown] = useState(false);
  const { isAway, follow } = useReturningBar(TOP_BAR);
  const rows = useRowsByAndBy(intoRows(data, columns));
  const isBusy = moreLoading || rows.length * columns < data.length;
  const loadMore = useEffectEvent(onLoadMoreItems);
  const isEmpty = data.length === 0;

  // New products are read from the first one on.
  useEffect(() => {
    if (!isEmpty || !list.current || !start.current) return;
    const { scrollTop, clientHeight } = list.current;
    list.current.scrollTop = Math.min(scrollTop, start.current.offsetTop - clientHeight / 2);
  }, [isEmpty]);

  useEffect(() => {
    if (isBusy || !end.current) return;
    const observe: IntersectionObserverCallback = (changes) => {
      // A busy browser reports several changes at once.
      if (changes.at(-1)?.isIntersecting) loadMore();
    };
    const observer = new IntersectionObserver(observe, {
      root: list.current,
      // So early that new rows begin out of sight, where they cost nothing until they come near.
      rootMargin: '0px 0px 250%',
    });
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [isBusy]);

  return (
    <>
      <ReturningBar bar={topBar} height={topBar ? TOP_BAR : 0} isAway={isAway}>
        <div
          ref={list}
          style={scrolling}
          onScroll={({ currentTarget: { scrollTop } }) => {
            setFarDown(scrollTop > window.innerHeight);
            follow(scrollTop);
          }}
        >
          <View style={gridStyles.content}>
            {ListHeaderComponent}
            <div style={inSight}>
              <View style={gridStyles.bar}>{stickyBar}</View>
            </div>
            <div ref={start} />
            {isEmpty && ListEmptyComponent}
            {/* A plain block: the browser needn't measure the earlier rows to add one. */}
            <div>
              {rows.map((row) => (
                <Row key={row[0]?._id} hits={row} columns={columns} renderItem={renderItem} />
              ))}
            </div>
            <div ref={end} />
            {ListFooterComponent}
          </View>
        </div>
      </ReturningBar>
      {isFarDown && (
        <ScrollToTop onPress={() => list.current?.scrollTo({ top: 0, behavior: 'smooth' })} />
      )}
    </>
  );
};

/** They fill the screen. */
const FIRST_ROWS = 4;

/** Rows that the first screen doesn't need follow one by one, in the pauses of scrolling: a whole page at once would be felt. */
const useRowsByAndBy = (rows: SearchHit[][]) => {
  const [count, setCount] = useState(FIRST_ROWS);
  if (rows.length === 0 && count > FIRST_ROWS) setCount(FIRST_ROWS);
  const isComplete = count >= rows.length;
  useEffect(() => {
    if (!isComplete) startTransition(() => setCount(count + 1));
  }, [count, isComplete]);
  return rows.slice(0, count);
};

interface RowProps extends Pick<ProductsGridProps, 'columns' | 'renderItem'> {
  hits: SearchHit[];
}

const Row = memo<RowProps>(
  ({ hits, columns, renderItem }) => (
    <div style={{ ...resting, gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))` }}>
      {hits.map(renderItem)}
    </div>
  ),
  (before, now) =>
    before.columns === now.columns &&
    before.renderItem === now.renderItem &&
    before.hits.length === now.hits.length &&
    before.hits.every((hit, index) => hit === now.hits[index]),
);

const inSight: CSSProperties = { position: 'sticky', top: 0, zIndex: 1 };
const scrolling: CSSProperties = { flex: 1, minHeight: 0, overflowY: 'auto' };

/** The browser leaves out the rows that are far from the screen, and remembers their height. */
const resting: CSSProperties = {
  display: 'grid',
  gap: 8,
  // Inside it there is room for the ring around a focused card, which would be cut off.
  padding: 4,
  margin: '0 -4px',
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 310px',
};
