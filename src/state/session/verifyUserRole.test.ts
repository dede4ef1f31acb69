import { stateStore } from '@/state/store';
import { updateClientMode, userUpdateIsSocia } from '@/state/user/userSlice';
import { loginThunk } from './signIn';
import { recheckUserRole, verifyUserRole } from './verifyUserRole';

const { dispatch, getState } = stateStore;

test('who joins in a store, or whose membership ends, has her prices within the hour', async () => {
  const lookAfter = async (hours: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hours * 3_600_000);
    await dispatch(recheckUserRole());
    jest.restoreAllMocks();
    return getState().user;
  };
  await dispatch(loginThunk({ emailOrId: '100001', password: 'socia123' }));
  await dispatch(verifyUserRole());
  dispatch(userUpdateIsSocia(false));
  expect(await lookAfter(0)).toMatchObject({ isSocia: false });
  expect(await lookAfter(1)).toMatchObject({ isSocia: true });

  await dispatch(loginThunk({ emailOrId: '100002', password: 'cliente123' }));
  dispatch(userUpdateIsSocia(true));
  dispatch(updateClientMode(true));
  // The client mode hides prices, and only members have its switch.
  expect(await lookAfter(2)).toMatchObject({ isSocia: false, clientMode: false });
});
