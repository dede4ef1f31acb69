import { createSelector } from '@reduxjs/toolkit';
import { getPackageSkus } from '@/domain/onboarding';
import type { MembershipKind } from '@/domain/purchaseKinds';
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

/** All that makes her a member, or keeps her one, each by what the cart knows it by. */
export const selectMembershipOffers = (
  { catalogOnboarding: { catalogs, renewCatalogs } }: RootState,
  kind: MembershipKind,
): string[][] =>
  kind === 'renewal'
    ? renewCatalogs.map(({ product_sku }) => [product_sku])
    : catalogs.map(getPackageSkus);
