import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/state/store';

export const selectAffiliateState = createSelector(
  [({ affiliate }: RootState) => affiliate],
  (affiliateState) => ({ affiliateState, validationStatus: affiliateState.validationStatus }),
);
export const selectAffiliateData = ({ affiliate }: RootState) => affiliate.data;
