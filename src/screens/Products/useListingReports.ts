import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectStoreData } from '@/state/product/productSelectors';
import {
  selectAggregationsSelectedFilters,
  selectAllProductsBy2Columns,
  selectSearchState,
} from '@/state/search/searchSelectors';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { logAnalyticsViewItemList } from '@/utils/analytics';

/** Reports what is listed, whenever that changes. */
export const useListingReports = () => {
  const { searchTerm } = useSelector(selectSearchState);
  const filters = useSelector(selectAggregationsSelectedFilters);
  const products = useSelector(selectAllProductsBy2Columns);
  const { storeName } = useSelector(selectStoreData);
  const userIsSocia = useSelector(selectUserIsSocia);

  useEffect(() => {
    if (!products[0]?.length) return;
    void logAnalyticsViewItemList({ searchTerm, filters, products, storeName, userIsSocia });
  }, [searchTerm, filters, products, storeName, userIsSocia]);
};
