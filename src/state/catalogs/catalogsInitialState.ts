import type {
  CatalogRecord,
  CatalogSubscriptionStatus,
  CatalogType,
  CustomCatalogRequest,
  SubscriptionPeriod,
  SubscriptionType,
} from '@/domain/catalogs';
import type { CustomerNumber } from '@/domain/customer';
import type { CatalogsRoutes } from '@/routes/routeParams';
import { Status } from '@/utils/status';

/** What the shop has agreed to make. */
export interface AcceptedCatalog {
  customerId: CustomerNumber;
  catalogId: number | string;
  /** Where her clients will buy from it. */
  shoppingBag: string;
  /** When its prices end. */
  validUntil: number;
}

/** A custom catalog that is being made, or whose page she hasn't left yet. */
export interface AwaitedCatalog {
  /** Of the steps that she made it in. */
  id: string;
  isFinished: boolean;
  /** She is looking at it, or at why there is none. */
  isShown: boolean;
  /** What the shop was asked for; absent when the app has ended since. */
  request?: CustomCatalogRequest;
  /** Absent until the shop has said yes. */
  accepted?: AcceptedCatalog;
  result: NonNullable<CatalogsRoutes['ShareCatalogFinal']>;
}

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

  /** The one that was begun first comes first. */
  awaitedCatalogs: AwaitedCatalog[];

  /** Her choices for the next one. */
  catalogType: CatalogType;
  /** It leads to her web store. */
  customStoreLink: boolean;
  /** Sold-out products lose their price. */
  unavailableProducts: boolean;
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
  awaitedCatalogs: [],
  catalogType: 'CUSTOM_INSTALLMENT_DOWNPAYMENT',
  customStoreLink: false,
  unavailableProducts: false,
};
