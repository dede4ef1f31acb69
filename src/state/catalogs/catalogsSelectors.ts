import { describeOtherMargins, SUBSCRIPTION_TYPES, type SubscriptionType } from '@/domain/catalogs';
import { hasSavedMargins } from '@/domain/margins';
import { selectSociaStoreId } from '@/state/sociaStore/sociaStoreSelectors';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

const isOwner = ({ catalogs, user }: RootState) => catalogs.subscriptionOwner === user.customerId;

/** What this customer may put her prices into; nothing until the shop has said so. */
export const selectSubscription = (state: RootState) =>
  isOwner(state) ? state.catalogs.subscription : null;
export const selectSubscriptionStatus = (state: RootState) =>
  isOwner(state) ? state.catalogs.subscriptionStatus : Status.IDLE;

/** The plan that she has. `selectSelectedSubscriptionType` is the one that she is buying. */
export const selectOwnedSubscriptionType = (state: RootState): SubscriptionType | null => {
  const subscription = selectSubscription(state);
  if (subscription?.subscription_details) return SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL;
  return subscription?.catalogs ? SUBSCRIPTION_TYPES.SUBSCRIPTION_INDIVIDUAL_PLUS : null;
};

export const selectSubscriptionPeriods = ({ catalogs }: RootState) => catalogs.subscriptionPeriods;
export const selectSubscriptionPeriodsStatus = ({ catalogs }: RootState) =>
  catalogs.subscriptionPeriodsStatus;
export const selectSelectedSubscriptionPeriod = ({ catalogs }: RootState) =>
  catalogs.selectedSubscriptionPeriod;
export const selectSelectedSubscriptionType = ({ catalogs }: RootState) =>
  catalogs.selectedSubscriptionType;
export const selectIndividualSubscriptionPrice = ({ catalogs }: RootState) =>
  catalogs.individualCatalogsSubscriptionPrice;
export const selectFullSubscriptionPrice = ({ catalogs }: RootState) =>
  catalogs.fullCatalogsSubscriptionPrice;

export const selectCatalogsStatus = ({ catalogs }: RootState) => catalogs.catalogsStatus;
export const selectCatalogs = ({ catalogs }: RootState) => catalogs.catalogs;

/** The custom catalogs that are being made, or whose page she hasn't left yet. */
export const selectAwaitedCatalogs = ({ catalogs }: RootState) => catalogs.awaitedCatalogs;
export const selectCatalogType = ({ catalogs }: RootState) => catalogs.catalogType;

/** What her clients pay in her web store, where the catalog that she is making says otherwise. */
export const selectOtherStorePrices = (state: RootState) => {
  const { catalogs, myMargins, user } = state;
  // A store that opens with the catalog takes its margins, unless she has saved others.
  if (!selectSociaStoreId(state) && !hasSavedMargins(user.earningsMargin)) return undefined;
  return describeOtherMargins(
    catalogs.catalogType,
    myMargins.catalogsConfigurationMargins,
    user.earningsMargin,
  );
};
