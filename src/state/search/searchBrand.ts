import type { AppThunk } from '@/state/store';
import { openListing } from './openListing';
import { selectAggregationsSearchExtras } from './searchSelectors';

/** Lists a brand's products: by its filter where the listing below has it, else by its name. */
export const searchBrand =
  (brand: string): AppThunk =>
  (_dispatch, getState) => {
    const bucket = selectAggregationsSearchExtras(getState())?.brand?.buckets.find(
      ({ key }) => key === brand,
    );
    openListing(
      bucket
        ? { filters: [{ ...bucket, filterName: 'brand' }] }
        : { link: `/buscar?q=${encodeURIComponent(brand)}` },
    );
  };
