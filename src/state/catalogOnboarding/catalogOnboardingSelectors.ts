import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

/** With the packages only that can be sold now. */
export const selectCatalogState = createSelector(
  [({ catalogOnboarding }: RootState) => catalogOnboarding],
  (state) => ({ ...state, catalogs: state.catalogs.filter(({ disabled }) => !disabled) }),
);
export const selectOnboardingCatalogsStatusLoading = ({ catalogOnboarding }: RootState) =>
  catalogOnboarding.status === Status.LOADING;
export const selectRenewCatalogPackagesState = ({ catalogOnboarding }: RootState) =>
  catalogOnboarding.renewCatalogs;
export const selectOnboardingRenewBenefits = ({ catalogOnboarding }: RootState) =>
  catalogOnboarding.benefits;
export const selectorCatalogSelected = ({ catalogOnboarding }: RootState) =>
  catalogOnboarding.selectedCatalog;
export const selectorRenewCatalogSelected = ({ catalogOnboarding }: RootState) =>
  catalogOnboarding.selectedRenewCatalogPackage;
