import { stateStore } from '@/state/store';
import { Status } from '@/utils/status';
import { askForHomeAhead, openHome } from './homeOperations';

test.each([
  { hours: 0, status: Status.SUCCESS },
  { hours: 1, status: Status.LOADING },
])(
  'home opens $hours hours after the app was started behind her back: $status',
  async ({ hours, status }) => {
    await stateStore.dispatch(askForHomeAhead('customer'));
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
    stateStore.dispatch(openHome('customer'));
    expect(stateStore.getState().home.status).toBe(status);
  },
);
