import { failNext } from '@/services/signInForTests';
import { stateStore } from '@/state/store';
import { signInForTests } from '@/state/user/signInForTests';
import { showToastError } from '@/utils/toast';
import { sendNewMargins } from './myMarginsOperations';
import { updateLocalEarningMargins } from './myMarginsSlice';

jest.mock('@/utils/toast');

const { dispatch, getState } = stateStore;

test('margins are saved on top of each other, or said not to be', async () => {
  await signInForTests();
  const saves = [
    dispatch(sendNewMargins({ earnings_margin: 45 })),
    dispatch(sendNewMargins({ installment_weeks: 8 })),
  ];
  const outcomes = await Promise.all(saves);
  expect(outcomes.map(({ how }) => how)).toEqual(['done', 'done']);
  expect(getState().user.earningsMargin).toMatchObject({
    earnings_margin: 45,
    installment_weeks: 8,
  });

  // What she edits next stays when the backend's record comes.
  dispatch(updateLocalEarningMargins({ earnings_margin: 60 }));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getState().myMargins.localEarningsMargin.earnings_margin).toBe(60);

  await failNext('/v1/customers/100001/earnings-margin', { status: 403 });
  const { how } = await dispatch(sendNewMargins({ earnings_margin: 10 }));
  expect([how, getState().myMargins.status]).toEqual(['failed', 'failed']);
  expect(showToastError).toHaveBeenCalledTimes(1);
});
