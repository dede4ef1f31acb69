import { call } from '@sandbox/testCalls';
import { refreshRemoteConfig } from '@/config/remoteConfig';
import { SUBSCRIPTION_TYPES } from '@/domain/catalogs';
import {
  fullSubscriptionFilters,
  individualSubscriptionFilters,
} from '@/domain/subscriptionFilters';
import {
  getExportableCustomCatalogs,
  getUserSubscriptionCatalogs,
} from '@/services/catalogsService';
import { failNext } from '@/services/signInForTests';
import { checkOutForTests, orderForTests } from '@/state/purchase/checkOutForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { showToastError } from '@/utils/toast';
import {
  fetchCatalogs,
  fetchIndividualSubscriptionPrice,
  fetchSubscriptionPeriods,
  fetchUserSubscription,
} from './catalogsOperations';
import { selectOwnedSubscriptionType, selectSubscriptionStatus } from './catalogsSelectors';
import { catalogsResetState, resetCatalogsSubscription } from './catalogsSlice';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;
const catalogs = () => getState().catalogs;
const SEARCH = '/v1/search/products';

const { SUBSCRIPTION_FULL } = SUBSCRIPTION_TYPES;

beforeEach(async () => {
  jest.clearAllMocks();
  await signInForTests();
  dispatch(catalogsResetState());
});

describe('the catalogs', () => {
  const load = async (prioritary_catalogs_sku: unknown) => {
    await call('PUT /sandbox/remote-config', { body: { prioritary_catalogs_sku } });
    await refreshRemoteConfig();
    await dispatch(fetchCatalogs());
    return catalogs().catalogs.map(({ product_id }) => Number(product_id) - 880100);
  };

  test.each([
    [
      ['880104', '880999', '880102', '880104'],
      [4, 2, 1, 3, 5, 6, 7],
    ],
    [[880104], [1, 2, 3, 4, 5, 6, 7]],
    [null, [1, 2, 3, 4, 5, 6, 7]],
  ])('come in the order that %j asks for', async (priority, expected) => {
    expect(await load(priority)).toEqual(expected);
  });

  test('stay when they can’t be loaded again', async () => {
    await dispatch(fetchCatalogs());
    await failNext('/v1/api-composer/catalogs');
    await dispatch(fetchCatalogs());
    expect(catalogs()).toMatchObject({ catalogsStatus: 'failed', catalogs: { length: 7 } });
    expect(showToastError).toHaveBeenCalledWith('Error en la petición de catálogos');
  });

  test('can be exported under the names that the search gives them', async () => {
    expect(await getExportableCustomCatalogs(['CALZADO DAMA', 'MINI TENIS', ''])).toEqual([
      { name: 'CALZADO DAMA', catalog_id: '880101' },
    ]);
  });
});

describe('the subscriptions on sale', () => {
  test('begin with the first plan chosen', async () => {
    await dispatch(fetchSubscriptionPeriods(fullSubscriptionFilters, SUBSCRIPTION_FULL));
    const [first, ...others] = catalogs().subscriptionPeriods;
    expect(others.length).toBeGreaterThan(1);
    expect(catalogs()).toMatchObject({
      subscriptionPeriodsStatus: 'success',
      selectedSubscriptionPeriod: first,
      fullCatalogsSubscriptionPrice: first?._source.price_member,
    });
    const sku = `${first?._source.product_id}96`;
    expect(getState().cart.newCartItem).toMatchObject({ sku, qty: 1 });
  });

  test('are the ones that were asked for last', async () => {
    await failNext(SEARCH, { delay: 150 });
    const late = dispatch(fetchSubscriptionPeriods(fullSubscriptionFilters, SUBSCRIPTION_FULL));
    await dispatch(fetchSubscriptionPeriods(individualSubscriptionFilters));
    const { subscriptionPeriods } = catalogs();
    await late;
    expect(catalogs()).toMatchObject({ subscriptionPeriods, selectedSubscriptionPeriod: null });
    expect(catalogs().fullCatalogsSubscriptionPrice).toBeGreaterThan(0);
  });

  test('fail when there is no plan, or no answer', async () => {
    const must = [{ terms: { 'subcategory.filter': ['NADA'] } }];
    await dispatch(fetchSubscriptionPeriods({ filter: { bool: { must } } }, SUBSCRIPTION_FULL));
    expect(catalogs()).toMatchObject({
      subscriptionPeriodsStatus: 'failed',
      selectedSubscriptionPeriod: null,
    });
    await failNext(SEARCH, { status: 404, times: 2 });
    await dispatch(fetchSubscriptionPeriods(individualSubscriptionFilters));
    await dispatch(fetchIndividualSubscriptionPrice(individualSubscriptionFilters));
    expect(catalogs()).toMatchObject({
      subscriptionPeriodsStatus: 'failed',
      individualCatalogsSubscriptionPrice: null,
    });
    await dispatch(fetchIndividualSubscriptionPrice(individualSubscriptionFilters));
    expect(catalogs().individualCatalogsSubscriptionPrice).toBe(29);
  });
});

describe('what a member may put her prices into', () => {
  test('belongs to her alone', async () => {
    await expect(getUserSubscriptionCatalogs('100007')).rejects.toThrow('403: Forbidden');
  });

  test('is known until another customer asks', async () => {
    const type = () => selectOwnedSubscriptionType(getState());
    await dispatch(fetchUserSubscription());
    expect([type(), selectSubscriptionStatus(getState())]).toEqual([SUBSCRIPTION_FULL, 'success']);
    dispatch(resetCatalogsSubscription());
    await failNext('/v1/api-composer/subscriptions');
    await dispatch(fetchUserSubscription());
    expect([type(), selectSubscriptionStatus(getState())]).toEqual([SUBSCRIPTION_FULL, 'failed']);

    await signInForTests('empleada@corvessa.example', 'empleada123');
    expect([type(), selectSubscriptionStatus(getState())]).toEqual([null, 'idle']);
    await dispatch(fetchUserSubscription());
    expect(type()).toBe('subscription-individual-plus');
  });

  test('grows with what she buys', async () => {
    await signInForTests('sintienda@corvessa.example', 'sintienda123');
    expect(await getUserSubscriptionCatalogs('100008')).toEqual({});

    await signInForTests('empleada@corvessa.example', 'empleada123');
    const idsOf = async () =>
      (await getUserSubscriptionCatalogs('100007')).catalogs?.map(({ id }) => id);
    expect(await idsOf()).not.toContain('880103');
    await checkOutForTests({ sku: '99010396' });
    const subscription = { type: 'individual' as const, catalogs: ['880103'] };
    await orderForTests('cancel', { subscription });
    expect(await idsOf()).not.toContain('880103');
    await orderForTests('card', { subscription });
    expect(await idsOf()).toContain('880103');
  });
});
