import { remoteConfigs } from '@/config/remoteConfig';
import {
  type CatalogRecord,
  getSubscriptionSku,
  SUBSCRIPTION_TYPES,
  type SubscriptionFilter,
  type SubscriptionType,
} from '@/domain/catalogs';
import {
  CATALOGS_FAILED,
  getCatalogs,
  getCatalogsSuscriptions,
  getUserSubscriptionCatalogs,
} from '@/services/catalogsService';
import { setNewCartItem } from '@/state/cart/cartSlice';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { CrashReporter } from '@/utils/crashReporter';
import { latest, latestOfCustomer } from '@/utils/lateAnswers';
import {
  catalogsFailed,
  catalogsLoading,
  catalogsSuccess,
  setFullSubscriptionPrice,
  setIndividualSubscriptionPrice,
  subscriptionFailed,
  subscriptionLoading,
  subscriptionPeriodsFailed,
  subscriptionPeriodsLoading,
  subscriptionPeriodsSuccess,
  subscriptionSuccess,
  updateSubscriptionPeriod,
} from './catalogsSlice';

const lists = latest();
const subscriptions = latest();
const entitlements = latestOfCustomer();

/** Reads what she may put her prices into. Nobody else decides that, whatever she has bought. */
export const fetchUserSubscription = () =>
  load(entitlements, {
    begin: () => (dispatch, getState) =>
      dispatch(subscriptionLoading(selectUserCustomerId(getState()))),
    read: (state) => getUserSubscriptionCatalogs(selectUserCustomerId(state)),
    done: subscriptionSuccess,
    fail: subscriptionFailed,
  });

/** She isn't told that it failed where she keeps those that are there. */
export const fetchCatalogs = ({ isTold = true } = {}) =>
  load(lists, {
    begin: catalogsLoading,
    read: getCatalogs,
    done: (catalogs) =>
      catalogsSuccess(putFirst(remoteConfigs.prioritary_catalogs_sku(), catalogs)),
    fail: (error) => {
      CrashReporter.recordError('catalogs', error);
      return catalogsFailed();
    },
    failure: isTold ? CATALOGS_FAILED : undefined,
  });

/** The catalogs with these numbers lead, in this order; the others follow as they were. */
const putFirst = (productIds: (string | number)[], catalogs: CatalogRecord[]): CatalogRecord[] => {
  const leading = new Set(
    productIds.flatMap((id) => catalogs.find(({ product_id }) => product_id === id) ?? []),
  );
  return [...leading, ...catalogs.filter((catalog) => !leading.has(catalog))];
};

/** Loads what is on sale. Of the plans for all catalogs, the first is chosen until she picks one. */
export const fetchSubscriptionPeriods =
  (filter: SubscriptionFilter, type?: SubscriptionType): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isLatest = subscriptions.begin();
    dispatch(subscriptionPeriodsLoading());
    try {
      const periods = await findSubscriptions(filter);
      const isFullPlan = type === SUBSCRIPTION_TYPES.SUBSCRIPTION_FULL;
      const [first] = periods;
      // The offer shows it even after another list was asked for.
      if (isFullPlan && first) dispatch(setFullSubscriptionPrice(first._source.price_member));
      if (!isLatest()) return;
      dispatch(subscriptionPeriodsSuccess(periods));
      if (!isFullPlan) return;
      if (!first) throw new Error('There is no plan for all catalogs');
      dispatch(updateSubscriptionPeriod(first));
      dispatch(setNewCartItem({ sku: getSubscriptionSku(first), qty: 1 }));
    } catch (error) {
      CrashReporter.recordError('subscriptions', error);
      if (isLatest()) dispatch(subscriptionPeriodsFailed());
    }
  };

/** What the offer says that a single catalog costs. */
export const fetchIndividualSubscriptionPrice =
  (filter: SubscriptionFilter): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const [first] = await findSubscriptions(filter);
      if (!first) throw new Error('There are no single catalogs');
      dispatch(setIndividualSubscriptionPrice(first._source.price_member));
    } catch (error) {
      CrashReporter.recordError('individual_subscriptions', error);
    }
  };

const findSubscriptions = async (filter: SubscriptionFilter) => {
  const answer = await getCatalogsSuscriptions(filter);
  if (!answer) throw new Error('The search for subscriptions was refused');
  return answer.hits.hits;
};
