import { createSelector } from '@reduxjs/toolkit';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import type { AggregationBucket } from '@/domain/search';
import type { RootState } from '@/state/store';
import { selectUserSelStore } from '@/state/user/userSelectors';
import { searchHits } from './searchHits';

export const selectSearchState = ({ search }: RootState) => search.productsState;
export const selectSearchExtras = ({ search }: RootState) => search.productsExtras;
/** Home has it among its blocks. */
export const selectSearchBanner = ({ home }: RootState) =>
  home.data.blocks.find(({ content }) => content.block_search);

export const selectAggregationsSearchExtras = ({ search }: RootState) =>
  search.productsExtras.aggregations;
export const selectAggregationsSelectedFilters = ({ search }: RootState) =>
  search.productsExtras.selectedFilters;
export const selectFiltersSelected = ({ search }: RootState) =>
  search.productsExtras.inSelectionFilters;
export const selectMoreProductsStatus = ({ search }: RootState) =>
  search.productsState.moreProductsStatus;
export const selectShowNegadosInfo = ({ search }: RootState) =>
  search.productsState.showNegadosInfo;

/** The loaded hits, in the order in which they are listed. */
export const { selectAll: selectAllProducts } = searchHits.getSelectors(
  ({ search }: RootState) => search.products,
);

export const selectAllProductsBy2Columns = createSelector([selectAllProducts], (hits) =>
  [0, 1].map((column) => hits.filter((_hit, position) => position % 2 === column)),
);

/** The sizes that she can have from her store or the online shop, as values of the sizes facet. */
export const selectAvailableSizesInFavoriteOrDarkStores = createSelector(
  [selectAllProducts, selectUserSelStore],
  (hits, selectedStore): AggregationBucket[] => {
    const stores = [String(selectedStore), String(ECOMMMERCE_STORE_ID)];
    const sizes = hits
      .flatMap(({ _source }) => _source.physical_store_inventory ?? [])
      .filter(({ id }) => stores.includes(String(id)))
      .flatMap(({ size_inventories }) => size_inventories)
      .filter(({ inventory }) => inventory)
      .map(({ size }) => size);
    return [...new Set(sizes)]
      .sort((a, b) => Number(a) - Number(b) || 0)
      .map((key) => ({ key, doc_count: 1 }));
  },
);
