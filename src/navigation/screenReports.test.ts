import { call } from '@sandbox/testCalls';
import { loginThunk } from '@/state/session/signIn';
import { stateStore } from '@/state/store';
import { setAffiliationInfo } from '@/state/user/userSlice';
import { recheckAffiliation, reportScreenView } from './screenReports';

const { dispatch, getState } = stateStore;
const affiliation = () => getState().user.affiliationInformation;

test('screens are reported, and whose session it is only of customers', async () => {
  await dispatch(reportScreenView('Home'));
  await dispatch(loginThunk({ emailOrId: '100002', password: 'cliente123' }));
  await dispatch(reportScreenView('Product'));
  const { analytics } = (await call('GET /sandbox/records')).body;
  const told = analytics.filter(({ name = '' }) => /screen_view|customerSession/.test(name));
  expect(told).toEqual([
    { name: 'screen_view', params: { screen_name: 'Home', screen_class: 'Home' } },
    { name: 'screen_view', params: { screen_name: 'Product', screen_class: 'Product' } },
    {
      name: 'customerSession',
      params: { ecommerce: { tipoSocio: 'customer', noSocioEcomm: '100002' } },
    },
  ]);
});

test('a member’s affiliation is asked for again once the last answer is old', async () => {
  await dispatch(loginThunk({ emailOrId: '100001', password: 'socia123' }));
  const checkAgainAt = async (nextStatusCheckTime: number) => {
    dispatch(setAffiliationInfo({ ...affiliation(), nextStatusCheckTime }));
    jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'queueMicrotask', 'setImmediate'] });
    await dispatch(recheckAffiliation());
    const asked = jest.getTimerCount();
    jest.useRealTimers();
    return asked;
  };
  expect(await checkAgainAt(Date.now() + 1000)).toBe(0);
  expect(await checkAgainAt(Date.now() - 1000)).toBe(1);
});
