/*
 * Loads the packages for new members and those for renewals into the state, both through the
 * shared load helper, which gets a reader and the actions for each outcome. Packages for new
 * members are also checked against the stock. One that can't be sold is kept with a disabled flag,
 * which selectCatalogState filters on.
 */
import type { OnboardingPackage } from '@/domain/onboarding';
import {
  getOnboardingPackages,
  getRenewOnboardingBenefits,
  getRenewOnboardingPackages,
} from '@/services/affiliationService';
import { getSizesById } from '@/services/inventoryService';
import { load } from '@/state/operations';
import { CrashReporter } from '@/utils/crashReporter';
import { latestOfCustomer } from '@/utils/lateAnswers';
import {
  catalogFailed,
  catalogInProgress,
  catalogSuccess,
  renewCatalogSuccess,
  setCatalogsBenefits,
} from './catalogOnboardingSlice';

const NOT_LOADED = 'No se pudo obtener los catálogos';
const packages = latestOfCustomer();
const renewals = latestOfCustomer();

/** What a new member can begin with. */
export const fetchCatalogs = () =>
  load(packages, {
    begin: catalogInProgress,
    read: async () => markDisabled(await getOnboardingPackages()),
    done: catalogSuccess,
    fail: (error) => {
      CrashReporter.recordError('fetchCatalogs', error);
      return catalogFailed();
    },
    failure: NOT_LOADED,
  });

/** Printed catalogs are sent home, so each of them must be there. */
const markDisabled = async (
  offered: OnboardingPackage[] | null,
): Promise<OnboardingPackage[] | null> => {
  if (!offered) return null;
  const printed = offered.filter(({ type }) => type !== 'DIGITAL');
  const ids = new Set(printed.flatMap(({ catalogs }) => catalogs.map(({ id }) => id)));
  const inStock = new Set<string>();
  await Promise.all(
    [...ids].map(async (id) => {
      // A failed request counts as out of stock. Without this catch, one failure would reject the
      // whole read.
      const record = await getSizesById(id).catch(() => null);
      const isOnline = record?.availabilities[0]?.is_available_online;
      if (isOnline && String(record.product_id) === String(id)) inStock.add(id);
    }),
  );
  // If a printed package holds '7' and '8' and only '7' is in stock, it is disabled; one without
  // catalogs isn't.
  return offered.map((one) => ({
    ...one,
    disabled: one.type !== 'DIGITAL' && !one.catalogs.every(({ id }) => inStock.has(id)),
  }));
};

/** With what a member can stay one. */
export const fetchRenewCatalogs = () =>
  load(renewals, {
    begin: catalogInProgress,
    read: () => Promise.all([getRenewOnboardingPackages(), getRenewOnboardingBenefits()]),
    done:
      ([offered, benefits]) =>
      (dispatch) => {
        // The benefits go first, because the next action sets the status to success, and by then
        // both lists must be there.
        dispatch(setCatalogsBenefits(benefits));
        dispatch(renewCatalogSuccess(offered));
      },
    fail: catalogFailed,
    failure: NOT_LOADED,
  });
