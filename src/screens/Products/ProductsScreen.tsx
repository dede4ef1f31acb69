import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Button } from '@/components/kit/Button/Button';
import { ProductItem } from '@/components/ProductCard/ProductItem';
import { SearchHeader } from '@/components/SearchHeader/SearchHeader';
import { isFootwear } from '@/domain/productTypes';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { fetchNextPage, hasNextPage } from '@/state/search/listingOperations';
import {
  selectAllProducts,
  selectMoreProductsStatus,
  selectSearchExtras,
  selectSearchState,
} from '@/state/search/searchSelectors';
import { productsCopySelectedFilters } from '@/state/search/searchSlice';
import type { AppDispatch } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { Status } from '@/utils/status';
import { EmptyListing } from './EmptyListing';
import { ListingHeader } from './ListingHeader';
import { ListingSkeleton } from './ListingSkeleton';
import { ProductFiltersModal } from './ProductFiltersModal';
import { ProductsGrid } from './ProductsGrid';
import { TOP_BAR } from './productsGridTypes';
import { SortFilterBar } from './SortFilterBar';
import { useListing } from './useListing';
import { useListingReports } from './useListingReports';

/** Every listing of the app: searches, categories, campaigns and brands. Its page's parameters say what it lists. */
export const ProductsScreen = ({ navigation, route }: TabScreenProps<HomeRoutes, 'Products'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const hits = useSelector(selectAllProducts);
  const isMember = useSelector(selectUserIsSocia);
  const { status, landingProductStatus, searchTerm } = useSelector(selectSearchState);
  const { landingPath, productQty, selectedFilters } = useSelector(selectSearchExtras);
  const moreStatus = useSelector(selectMoreProductsStatus);
  const hasMore = useSelector(hasNextPage);
  const columns = useWindowDimensions().width >= 560 ? 4 : 2;
  const [showFilterModal, setShowFilterModal] = useState(false);
  useListing(route.params);
  useListingReports();

  const openProduct = (urlKey: string) => {
    // One that a late search has found calls nobody back from where she is by now.
    if (navigation.isFocused()) navigation.navigate(Routes.Product, { urlKey });
  };
  const loadMore = () => void dispatch(fetchNextPage());
  const isLoading = status === Status.LOADING || landingProductStatus === Status.LOADING;
  // Without products, the filters are still there to be taken back.
  const hasResults =
    status === Status.LOADING ||
    (status !== Status.FAILED && (productQty > 0 || selectedFilters.length > 0));
  // What the page is opened for is asked for a moment after the first look at the screen.
  const isBeginning = status === Status.IDLE && landingProductStatus === Status.IDLE;
  // Products that are sold out aren't shown; a first page of nothing else is followed by the next.
  const isAskingOn = status === Status.SUCCESS && hasMore && moreStatus !== Status.FAILED;
  const isWaiting = isLoading || isBeginning || isAskingOn;
  const isLandingPage = landingPath !== '' || (isBeginning && Boolean(route.params?.firstParam));

  return (
    <View style={styles.screen}>
      <View style={styles.list}>
        <ProductsGrid
          data={hits}
          columns={columns}
          renderItem={(hit) => (
            <ProductItem
              key={hit._id}
              productDetails={hit}
              isMember={isMember}
              isFootwear={isFootwear(hit._source)}
              onSelectItem={openProduct}
            />
          )}
          onLoadMoreItems={loadMore}
          moreLoading={isLoading || [Status.LOADING, Status.FAILED].includes(moreStatus)}
          topBar={
            !isLandingPage && (
              <SearchHeader height={TOP_BAR} navigation={navigation} searchTerm={searchTerm} />
            )
          }
          ListHeaderComponent={<ListingHeader hasResults={hasResults} onSelectItem={openProduct} />}
          stickyBar={
            hasResults && (
              <SortFilterBar
                onPressFilter={() => {
                  dispatch(productsCopySelectedFilters());
                  setShowFilterModal(true);
                }}
              />
            )
          }
          ListEmptyComponent={
            isWaiting ? (
              <ListingSkeleton columns={columns} />
            ) : (
              <EmptyListing listing={route.params} />
            )
          }
          ListFooterComponent={
            hasMore && hits.length > 0 ? (
              <View style={styles.more}>
                {moreStatus === Status.FAILED && (
                  <Button appearance="outline" onPress={loadMore}>
                    Intentar de nuevo
                  </Button>
                )}
                {/* Turning out of sight, they would keep the phone at work. */}
                {moreStatus === Status.LOADING && <ActivityIndicator />}
              </View>
            ) : null
          }
        />
      </View>
      <ProductFiltersModal
        showFilterModal={showFilterModal}
        setShowFilterModal={setShowFilterModal}
        onProductPageFound={openProduct}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  list: { flex: 1, overflow: 'hidden' },
  more: { alignItems: 'center', minHeight: 70, paddingVertical: 30 },
});
