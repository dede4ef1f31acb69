import { Status } from '@/state/status';
import type { RootState } from '@/state/store';

export const selectSubscriptionPeriods = ({ catalogs }: RootState) => catalogs.subscriptionPeriods;
export const selectSubscriptionPeriodsStatus = ({ catalogs }: RootState) =>
  catalogs.subscriptionPeriodsStatus;
export const selectSelectedSubscriptionPeriod = ({ catalogs }: RootState) =>
  catalogs.selectedSubscriptionPeriod;
export const selectSelectedSubscriptionType = ({ catalogs }: RootState) =>
  catalogs.selectedSubscriptionType;
export const selectSavedCatalogs = ({ catalogs }: RootState) => catalogs.selectedCatalogs;
export const selectIndividualSubscriptionPrice = ({ catalogs }: RootState) =>
  catalogs.individualCatalogsSubscriptionPrice;
export const selectFullSubscriptionPrice = ({ catalogs }: RootState) =>
  catalogs.fullCatalogsSubscriptionPrice;

export const selectCatalogsLoading = ({ catalogs }: RootState) =>
  catalogs.catalogsStatus === Status.LOADING;
export const selectCatalogs = ({ catalogs }: RootState) => catalogs.catalogs;

export const selectCustomCatalogStatus = ({ catalogs }: RootState) => catalogs.customCatalogsStatus;
export const selectCatalogPdfURL = ({ catalogs }: RootState) => catalogs.pdfURL;
export const selectCatalogShoppingBagURL = ({ catalogs }: RootState) => catalogs.shoppingBagURL;
export const selectCustomStoreLink = ({ catalogs }: RootState) => catalogs.customStoreLink;
export const selectCatalogType = ({ catalogs }: RootState) => catalogs.catalogType;
export const selectSearchResultsQuery = ({ catalogs }: RootState) => catalogs.searchFilters;
