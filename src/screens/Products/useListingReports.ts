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

const SETTLED_MS = 300;

/** Reports what is listed, whenever that has changed. */
export const useListingReports = () => {
  const { searchTerm } = useSelector(selectSearchState);
  const filters = useSelector(selectAggregationsSelectedFilters);
  const products = useSelector(selectAllProductsBy2Columns);
  const { storeName } = useSelector(selectStoreData);
  const userIsSocia = useSelector(selectUserIsSocia);

  useEffect(() => {
    if (!products[0]?.length) return;
    const report = () =>
      void logAnalyticsViewItemList({ searchTerm, filters, products, storeName, userIsSocia });
    const timer = setTimeout(report, SETTLED_MS);
    return () => clearTimeout(timer);
  }, [searchTerm, filters, products, storeName, userIsSocia]);
};
