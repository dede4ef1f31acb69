import type { RootState } from '@/state/store';

export const getPriceListSelector = ({ priceList }: RootState) => priceList;
