import { call } from '@sandbox/testCalls';
import { findCustomAttribute } from '@/domain/attributes';
import { updateUserPersonalData } from '@/services/customerService';
import { failNext, readProfile } from '@/services/signInForTests';
import { TokenManager } from '@/services/tokenManager';
import { getEarningsMargin } from '@/state/myMargins/myMarginsOperations';
import { updateLocalEarningMargins } from '@/state/myMargins/myMarginsSlice';
import { turnOf } from '@/state/operations';
import { fetchStores } from '@/state/productLocations/productLocationsOperations';
import { stateStore } from '@/state/store';
import { endSession } from '@/utils/lateAnswers';
import { inTurn } from '@/utils/oneByOne';
import { readWhatIsOwed } from '@/utils/owedReadings';
import { readStoredUser, signInForTests } from './signInForTests';
import {
  getEstimatesThunk,
  getUserAffiliationMembershipInfoThunk,
  PROFILE,
  saveTutorialsEnabled,
  saveUserClientMode,
  trackUserLocation,
  updateSelectedStore,
} from './userOperations';
import { selectAddressDefault } from './userSelectors';
import {
  setSelectedStore,
  setUserGeolocationCoords,
  updatePersonalData,
  updateSetStoreRequired,
  userUpdateAddresses,
  userUpdateEstimates,
} from './userSlice';
import { selectSelectedStoreData, selectUserFavoriteStore } from './userStoreSelectors';

const mockToast = jest.fn();
jest.mock('@/utils/toast', () => ({ showToastError: (text: string) => mockToast(text) }));

const { dispatch, getState } = stateStore;
const user = () => getState().user;

beforeEach(() => signInForTests());

test('a chosen store becomes her favourite and survives a restart, or she hears that it doesn’t', async () => {
  await dispatch(updateSelectedStore(12));
  const favorite = { attribute_code: 'favorite_store_id', value: '12' };
  expect((await readProfile()).custom_attributes).toContainEqual(favorite);
  expect(readStoredUser()).toMatchObject({ selectedStore: 12, isSocia: true });
  expect(mockToast).not.toHaveBeenCalled();

  await failNext('/v1/customers/100001');
  await dispatch(updateSelectedStore(4));
  expect([user().selectedStore, readStoredUser().selectedStore]).toEqual([4, 12]);
  expect(mockToast).toHaveBeenCalledWith(expect.stringContaining('No pudimos guardar tu tienda'));
});

test('a store that couldn’t be saved is saved when she comes back, and nobody else’s becomes it', async () => {
  const readFavorite = async () => findCustomAttribute('favorite_store_id', await readProfile());
  await failNext('/v1/customers/100001', { status: 500, times: 2 });
  await dispatch(updateSelectedStore(4));
  mockToast.mockClear();
  // Once in vain.
  for (const saved of ['5', '4']) {
    readWhatIsOwed();
    await inTurn(turnOf(PROFILE), async () => {});
    expect(await readFavorite()).toBe(saved);
  }
  expect(mockToast).not.toHaveBeenCalled();

  await failNext('/v1/customers/100001');
  await dispatch(updateSelectedStore(12));
  endSession();
  readWhatIsOwed();
  await inTurn(turnOf(PROFILE), async () => {});
  expect(await readFavorite()).toBe('4');
});

test('nor is it saved once the next one is, which she may have changed on another phone', async () => {
  await failNext('/v1/customers/100001');
  await dispatch(updateSelectedStore(4));
  await dispatch(updateSelectedStore(12));
  await updateUserPersonalData('100001', { favorite_store_id: 7 });
  readWhatIsOwed();
  await inTurn(turnOf(PROFILE), async () => {});
  expect(findCustomAttribute('favorite_store_id', await readProfile())).toBe('7');
});

test('she who has chosen a store, on whatever page, isn’t asked for one any more', () => {
  dispatch(updateSetStoreRequired(true));
  void dispatch(updateSelectedStore(12));
  expect(user().setStoreRequired).toBe(false);
});

test('the chosen store is found in the list of stores once it is there', async () => {
  const found = () => selectSelectedStoreData(getState());
  expect([found(), selectUserFavoriteStore(getState())]).toEqual([{}, '']);
  dispatch(setSelectedStore(12));
  expect(found()).toEqual({ storeIndex: -1 });
  await dispatch(fetchStores({ loaded: false, latitude: 0, longitude: 0 }));
  expect(found()).toMatchObject({ storeIndex: 0, storeData: { id: 12 } });
  expect(selectUserFavoriteStore(getState())).toBe(found().storeData?.name);
});

test('nothing of hers is written once she has signed out', async () => {
  await failNext('/v1/customers/100001', { delay: 200 });
  const saving = dispatch(updateSelectedStore(12));
  await TokenManager.reset();
  await saving;
  expect(readStoredUser()).toBeNull();
});

test('client mode and the switch for tutorials survive a restart', async () => {
  await dispatch(saveUserClientMode(true));
  await dispatch(saveTutorialsEnabled(false));
  expect(readStoredUser()).toMatchObject({ clientMode: true, tutorialsEnabled: false });
});

test('a change of personal data keeps the rest of the profile', () => {
  const { sociaStoreId, customerId } = user();
  dispatch(updatePersonalData({ mobileTelephone: '5587654321', motherLastName: 'Luna' }));
  expect(user()).toMatchObject({ sociaStoreId, customerId });
  expect(user().personalData).toMatchObject({ firstName: 'Guadalupe', motherLastName: 'Luna' });
  expect(user().customerData.custom_attributes).toContainEqual({
    attribute_code: 'mobile_telephone',
    value: '525587654321',
  });
});

test('a member’s margins load, and what she is editing stays', async () => {
  await failNext('/v1/customers/100001/earnings-margin');
  dispatch(updateLocalEarningMargins({ earnings_margin: '77' }));
  await dispatch(getEarningsMargin());
  expect(user().earningsMargin).toEqual({});
  await dispatch(getEarningsMargin());
  expect(user().earningsMargin).toMatchObject({ earnings_margin: 30, installment_weeks: 4 });
  expect(getState().myMargins.editedMargins).toEqual({ earnings_margin: '77' });
});

test('the delivery estimate is for her default address, or else for the first', async () => {
  await dispatch(getEstimatesThunk());
  const toMexicoCity = user().estimates;
  expect(toMexicoCity).toMatchObject({ minimumDays: 2 });

  const [, second, third] = (await readProfile()).addresses;
  dispatch(userUpdateAddresses([second, third]));
  expect(selectAddressDefault(getState())).toBeNull();
  await dispatch(getEstimatesThunk());
  expect(user().estimates).toMatchObject({ minimumDays: 3 });

  dispatch(userUpdateAddresses([]));
  dispatch(userUpdateEstimates(toMexicoCity));
  await dispatch(getEstimatesThunk());
  expect(user().estimates).toBe(toMexicoCity);
});

test('her position is reported once a start, with what is known of it', async () => {
  const reported = async () => (await call('GET /sandbox/records')).body.locations;
  await failNext('/v1/locations');
  await dispatch(trackUserLocation('login'));
  expect(user().appIsClosed).toBe(false);
  dispatch(setUserGeolocationCoords({ lat: 19.4, long: -99.1 }));
  await dispatch(trackUserLocation('checkout'));
  expect(await reported()).toMatchObject([
    { customer_id: '100001', flow: 'checkout', latitude: 19.4, longitude: -99.1 },
  ]);
});

describe('the state of the membership', () => {
  const ask = async (meanwhile = () => {}) => {
    jest.useFakeTimers();
    void dispatch(getUserAffiliationMembershipInfoThunk());
    meanwhile();
    jest.advanceTimersByTime(2000);
    jest.useRealTimers();
    await new Promise((resolve) => setTimeout(resolve, 200));
    return user().affiliationInformation;
  };

  test.each([
    ['is shown when it ends soon', 'renovar', () => '', true],
    ['is not shown to who has just paid', 'renovar', (end: string) => end, false],
    ['is shown next year to who has paid this year’s', 'renovar', () => '2025-01-31', true],
    ['is shown in spite of what an earlier version kept', 'renovar', () => 'true', true],
    ['is not shown to employees', 'empleada', () => '', false],
  ])('%s', async (_case, name, renewed, display_alert) => {
    await signInForTests(`${name}@corvessa.example`, `${name}123`);
    const { affiliation_end_date } = (await ask()).affiliation_status;
    localStorage.setItem('hide_cintillo', renewed(affiliation_end_date));
    const { socia, affiliation_status, nextStatusCheckTime = 0 } = await ask();
    expect([socia, affiliation_status.display_alert]).toEqual([true, display_alert]);
    expect(Math.round((nextStatusCheckTime - Date.now()) / 60_000)).toBe(60);
  });

  test('is not asked for once she has signed out', async () => {
    expect(await ask(endSession)).toMatchObject({ socia: false });
  });
});
