import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type FlatList, useWindowDimensions, View } from 'react-native';
import { CustomFlatList } from '@/components/CustomFlatList/CustomFlatList';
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
  ...components
}: ProductsGridProps) => {
  const { height } = useWindowDimensions();
  const list = useRef<FlatList<SearchHit>>(null);
  const scrolled = useRef(0);
  const headerHeight = useRef(0);
  const [isFarDown, setFarDown] = useState(false);
  const isEmpty = data.length === 0;

  // New products are read from the first one on.
  const showStart = useEffectEvent(() => {
    const start = Math.max(0, headerHeight.current - height / 3);
    if (scrolled.current > start) list.current?.scrollToOffset({ offset: start, animated: false });
  });
  useEffect(() => {
    if (isEmpty) showStart();
  }, [isEmpty]);

  return (
    <>
      <CustomFlatList
        {...components}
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
        data={data}
        numColumns={columns}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <View style={[gridStyles.cell, { maxWidth: `${100 / columns}%` }]}>
            {renderItem(item)}
          </View>
        )}
        contentContainerStyle={gridStyles.content}
        columnWrapperStyle={gridStyles.row}
        onEndReached={moreLoading ? undefined : onLoadMoreItems}
        onEndReachedThreshold={1}
        scrollEventThrottle={64}
        onScroll={({ nativeEvent }) => {
          scrolled.current = nativeEvent.contentOffset.y;
          setFarDown(scrolled.current > height);
        }}
      />
      {isFarDown && (
        <ScrollToTop onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })} />
      )}
    </>
  );
};
