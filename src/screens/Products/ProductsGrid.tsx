import { useRef, useState } from 'react';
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
  ...components
}: ProductsGridProps) => {
  const { height } = useWindowDimensions();
  const list = useRef<FlatList<SearchHit>>(null);
  const [isFarDown, setFarDown] = useState(false);
  return (
    <>
      <CustomFlatList
        {...components}
        ref={list}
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
        onScroll={({ nativeEvent }) => setFarDown(nativeEvent.contentOffset.y > height)}
      />
      {isFarDown && (
        <ScrollToTop onPress={() => list.current?.scrollToOffset({ offset: 0, animated: true })} />
      )}
    </>
  );
};
