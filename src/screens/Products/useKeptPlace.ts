import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, type FlatList, type ViewToken } from 'react-native';

/**
 * Rows are only measured once they have been near, and those above move the others when they come. So the
 * way takes some steps, and ends when nothing has moved for this many.
 */
const QUIET_STEPS = 6;
const STEP_MS = 80;

/** A row that she has barely scrolled past doesn't count. */
const viewabilityConfig = { itemVisiblePercentThreshold: 30, minimumViewTime: 200 };

export interface GridRow {
  /** Which of the products is its first one. */
  first: number;
}

interface KeptPlace<Row> {
  list: RefObject<Pick<FlatList<Row>, 'scrollToIndex' | 'scrollToOffset'> | null>;
  rows: Row[];
  /** Of the window. With it the rows change their height, and how many products they hold. */
  width: number;
  /** What stays over the products. */
  coveredHeight: RefObject<number>;
}

/** Keeps the first product in sight when the phone is turned. For the props of the list. */
export const useKeptPlace = <Row extends GridRow>({
  list,
  rows,
  width,
  coveredHeight,
}: KeptPlace<Row>) => {
  const first = useRef(0);
  const steps = useRef(0);

  const note = ({ viewableItems }: { viewableItems: ViewToken<Row>[] }) => {
    // On the way there, or turned a moment ago, it shows something else.
    if (steps.current > 0 || Dimensions.get('window').width !== width) return;
    // Above the products there may be a whole page.
    const seen = viewableItems.find(({ index }) => index)?.item.first ?? 0;
    const next = rows.find((row) => row.first > seen)?.first ?? Number.POSITIVE_INFINITY;
    if (first.current < seen || first.current >= next) first.current = seen;
  };

  const step = useEffectEvent(() => {
    const index = rows.findLastIndex((row) => row.first <= first.current);
    if (index < 1 || first.current === 0) return;
    list.current?.scrollToIndex({ index, animated: false, viewOffset: coveredHeight.current });
  });

  const shown = useRef(width);
  useEffect(() => {
    if (shown.current === width) return;
    shown.current = width;
    steps.current = QUIET_STEPS;
    const timer = setInterval(() => {
      if (steps.current > 0) step();
      else clearInterval(timer);
      steps.current -= 1;
    }, STEP_MS);
    return () => clearInterval(timer);
  }, [width]);

  return {
    viewabilityConfig,
    onViewableItemsChanged: note,
    onContentSizeChange: () => {
      if (steps.current > 0) steps.current = QUIET_STEPS;
    },
    onScrollBeginDrag: () => {
      steps.current = 0;
    },
    onScrollToIndexFailed: (row: { index: number; averageItemLength: number }) => {
      const offset = row.index * row.averageItemLength;
      list.current?.scrollToOffset({ offset, animated: false });
    },
  };
};
