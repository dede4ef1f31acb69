import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { isOwed, readWhatIsOwed } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import { toastBoard } from '@/utils/toastBoard';
import { until } from '@/utils/untilForTests';
import { askForHomeAhead, homeThunk, openHome, refreshHome, reloadHome } from './homeOperations';

const { dispatch, getState } = stateStore;

test.each([
  { hours: 0, status: Status.SUCCESS },
  { hours: 1, status: Status.LOADING },
])(
  'home opens $hours hours after the app was started behind her back: $status',
  async ({ hours, status }) => {
    await dispatch(askForHomeAhead('customer'));
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
    dispatch(openHome('customer'));
    expect(getState().home.status).toBe(status);
  },
);

test('read again behind her back, home stays as it is when that fails', async () => {
  const home = () => getState().home;
  await dispatch(homeThunk('customer'));
  const before = home();
  await failNext('/v1/api-composer/home');
  const reading = dispatch(refreshHome());
  expect(home().status).toBe(Status.SUCCESS);
  expect([await reading, home()]).toEqual([false, before]);
  expect(await dispatch(refreshHome())).toBe(true);
});

test('she hears that home failed where she asked for it, not when the app tries again by itself', async () => {
  const told = jest.spyOn(toastBoard, 'show');
  await failNext('/v1/api-composer/home', { status: 503, times: 3 });
  await dispatch(homeThunk('customer'));
  expect(told).toHaveBeenCalledTimes(1);
  readWhatIsOwed();
  expect(getState().home.status).toBe(Status.LOADING);
  await until(() => isOwed('home'));
  expect(told).toHaveBeenCalledTimes(1);
  dispatch(reloadHome());
  await until(() => told.mock.calls.length === 2);
});

test('what a failed reading leaves on home was made for her', async () => {
  const blocks = () => getState().home.data.blocks.length;
  await dispatch(homeThunk('member'));
  const count = blocks();
  expect(count).toBeGreaterThan(0);
  await failNext('/v1/api-composer/home');
  await dispatch(homeThunk('member'));
  expect(blocks()).toBe(count);
  await failNext('/v1/api-composer/home');
  await dispatch(homeThunk('customer'));
  expect(blocks()).toBe(0);
});
