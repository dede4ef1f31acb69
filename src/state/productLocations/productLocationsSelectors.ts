import type { RootState } from '@/state/store';

export const getStoresState = ({ productLocations }: RootState) => productLocations.getStores;
export const getProductsInfo = ({ productLocations }: RootState) => productLocations.getProductInfo;
export const getProductSizes = ({ productLocations }: RootState) =>
  productLocations.getProductSizes;
