/*
 * Keeps the packages for new members and for renewals, the benefits, and what is selected of each
 * kind. Both loads move the same status, so it tells how the latest report went, not which list it
 * concerned. A failed load leaves the lists as they were.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OnboardingPackage, RenewalPackage } from '@/domain/onboarding';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type CatalogOnboardingState,
  catalogOnboardingInitialState,
} from './catalogOnboardingInitialState';

const mark = statusMarker<CatalogOnboardingState>();
const set = fieldSetter<CatalogOnboardingState>();

const catalogOnboardingSlice = createSlice({
  name: 'catalog',
  initialState: catalogOnboardingInitialState,
  reducers: {
    catalogInProgress: mark('status', Status.LOADING),
    catalogSuccess: (state, { payload }: PayloadAction<OnboardingPackage[] | null>) => {
      state.status = Status.SUCCESS;
      // A null answer empties the list, so selectors can filter and map it without a check.
      state.catalogs = payload ?? [];
    },
    renewCatalogSuccess: (state, { payload }: PayloadAction<RenewalPackage[] | null>) => {
      state.status = Status.SUCCESS;
      state.renewCatalogs = payload ?? [];
    },
    catalogFailed: mark('status', Status.FAILED),
    setSelectedCatalog: set('selectedCatalog'),
    setRenewCatalogPackageSelected: set('selectedRenewCatalogPackage'),
    // Doesn't touch the status: renewCatalogSuccess, dispatched right after it, reports the
    // success for both.
    setCatalogsBenefits: (state, { payload }: PayloadAction<string[] | null>) => {
      state.benefits = payload ?? [];
    },
  },
});

export const catalogOnboardingReducer = catalogOnboardingSlice.reducer;
export const {
  catalogInProgress,
  catalogSuccess,
  renewCatalogSuccess,
  catalogFailed,
  setSelectedCatalog,
  setRenewCatalogPackageSelected,
  setCatalogsBenefits,
} = catalogOnboardingSlice.actions;
