import type {
  CatalogRecord,
  CatalogSubscriptionStatus,
  CatalogType,
  SearchResultsFilters,
  SubscriptionPeriod,
  SubscriptionType,
} from '@/domain/catalogs';
import type { CustomerNumber } from '@/domain/customer';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { Status } from '@/utils/status';

export interface CatalogsState {
  /** What this customer may put her prices into, as the shop said last. */
  subscription: CatalogSubscriptionStatus | null;
  subscriptionStatus: Status;
  subscriptionOwner: CustomerNumber | null;

  /** The subscriptions on sale: the plans for all catalogs, or the single catalogs. */
  subscriptionPeriods: SubscriptionPeriod[];
  subscriptionPeriodsStatus: Status;
  selectedSubscriptionPeriod: SubscriptionPeriod | null;
  /** The one that she is buying. */
  selectedSubscriptionType: SubscriptionType | null;
  /** What members pay for a single catalog, and for the shortest plan for all. */
  individualCatalogsSubscriptionPrice: number | null;
  fullCatalogsSubscriptionPrice: number | null;

  catalogs: CatalogRecord[];
  catalogsStatus: Status;

  /** The custom catalog that she is making. */
  customCatalogsStatus: Status;
  /** What she is shown once it is finished. */
  awaitedCatalog: NonNullable<CatalogsRoutes['ShareCatalogFinal']> | null;
  catalogType: CatalogType;
  /** It leads to her web store. */
  customStoreLink: boolean;
  /** Sold-out products lose their price. */
  unavailableProducts: boolean;
  /** Of a catalog made from search results. */
  searchFilters: SearchResultsFilters | null;
  /** Where the finished one is. */
  pdfURL: string | null;
  shoppingBagURL: string | null;
}

export const INITIAL_STATE: CatalogsState = {
  subscription: null,
  subscriptionStatus: Status.IDLE,
  subscriptionOwner: null,
  subscriptionPeriods: [],
  subscriptionPeriodsStatus: Status.LOADING,
  selectedSubscriptionPeriod: null,
  selectedSubscriptionType: null,
  individualCatalogsSubscriptionPrice: null,
  fullCatalogsSubscriptionPrice: null,
  catalogs: [],
  catalogsStatus: Status.LOADING,
  customCatalogsStatus: Status.IDLE,
  awaitedCatalog: null,
  catalogType: 'CUSTOM_INSTALLMENT_DOWNPAYMENT',
  customStoreLink: false,
  unavailableProducts: false,
  searchFilters: null,
  pdfURL: null,
  shoppingBagURL: null,
};
