import type { OnboardingPackage, RenewalPackage } from '@/domain/onboarding';
import { Status } from '@/utils/status';

export interface CatalogOnboardingState {
  /** With what can't be sold now, marked as such. */
  catalogs: OnboardingPackage[];
  status: Status;
  selectedCatalog: OnboardingPackage | null;
  selectedRenewCatalogPackage: RenewalPackage | null;
  renewCatalogs: RenewalPackage[];
  /** Each a heading and a description, joined by "=". */
  benefits: string[];
}

export const catalogOnboardingInitialState: CatalogOnboardingState = {
  catalogs: [],
  status: Status.IDLE,
  selectedCatalog: null,
  selectedRenewCatalogPackage: null,
  renewCatalogs: [],
  benefits: [],
};
