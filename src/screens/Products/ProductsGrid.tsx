import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type FlatList, useWindowDimensions, View } from 'react-native';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { ReturningBar } from '@/components/kit/ReturningBar/ReturningBar';
import { useReturningBar } from '@/components/kit/ReturningBar/useReturningBar';
import { ScrollToTop } from '@/components/kit/ScrollToTop/ScrollToTop';
import { intoRows } from './gridRows';
import { gridStyles } from './gridStyles';
import { type ProductsGridProps, TOP_BAR } from './productsGridTypes';

/** They are longer than any screen. */
const FIRST_ROWS = 4;

interface Row {
  key: string;
  draw: () => ReactNode;
}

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
  const { height } = useWindowDimensions();
  const list = useRef<FlatList<Row>>(null);
  const scrolled = useRef(0);
  const headerHeight = useRef(0);
  const [isFarDown, setFarDown] = useState(false);
  const { isAway, follow } = useReturningBar(TOP_BAR);
  const isEmpty = data.length === 0;
  const rows: Row[] = [
    { key: 'bar', draw: () => <View style={gridStyles.bar}>{stickyBar}</View> },
    ...intoRows(data, columns).map((hits) => ({
      key: hits[0]?._id ?? '',
      draw: () => (
        <View style={gridStyles.row}>
          {hits.map((hit) => (
            <View key={hit._id} style={[gridStyles.cell, { maxWidth: `${100 / columns}%` }]}>
              {renderItem(hit)}
            </View>
          ))}
        </View>
      ),
    })),
  ];
  if (isEmpty) rows.push({ key: 'empty', draw: () => ListEmptyComponent });

  // New products are read from the first one on.
  const showStart = useEffectEvent(() => {
    const start = Math.max(0, headerHeight.current - height / 3);
    if (scrolled.current > start) list.current?.scrollToOffset({ offset: start, animated: false });
  });
  useEffect(() => {
    if (isEmpty) showStart();
  }, [isEmpty]);

  // A list that can't be scrolled may never ask for more by itself.
  const fillScreen = useEffectEvent(onLoadMoreItems);
  const isShort = data.length < FIRST_ROWS * columns;
  useEffect(() => {
    if (isShort && !moreLoading) fillScreen();
  }, [isShort, moreLoading]);

  return (
    <>
      <ReturningBar bar={topBar} height={topBar ? TOP_BAR : 0} isAway={isAway}>
        <CustomFlatList
          ref={list}
          ListHeaderComponent={
            <View
              onLayout={({ nativeEvent }) => {
                headerHeight.current = nativeEvent.layout.height;
              }}
            >
              {ListHeaderComponent}
            </View>
          }
          ListFooterComponent={ListFooterComponent}
          data={rows}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => <>{item.draw()}</>}
          // The first rows fill the screen; the others follow in small portions.
          initialNumToRender={5}
          maxToRenderPerBatch={3}
          // The header counts as the first row.
          stickyHeaderIndices={[1]}
          contentContainerStyle={gridStyles.content}
          onEndReached={moreLoading ? undefined : onLoadMoreItems}
          onEndReachedThreshold={1}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            scrolled.current = nativeEvent.contentOffset.y;
            setFarDown(scrolled.current > height);
            follow(scrolled.current);
          }}
        />
      </ReturningBar>
      {isFarDown && (
        <ScrollToTop onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })} />
      )}
    </>
  );
};
