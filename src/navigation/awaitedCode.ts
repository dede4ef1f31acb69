import { navigationRef } from '@/routes/navigationRef';
import { openFlow } from '@/routes/places';
import { Routes } from '@/routes/routes';
import { takeLeftCode } from '@/services/sentCodes';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import { proofBegins, setChoosenValidation, userAuthStatusSuccess } from '@/state/login/loginSlice';
import type { AppThunk } from '@/state/store';

/** She was looking up the code for her password when the phone ended the app: here she can enter it. */
export const awaitCode = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isElsewhere = () => navigationRef.current?.getRootState()?.routes.length !== 1;
  if (isElsewhere() || selectIsLoggedUser(getState())) return;
  const code = await takeLeftCode(({ purpose }) => purpose === 'account');
  if (code?.purpose !== 'account' || isElsewhere()) return;

  const { account, to } = code;
  const method = account.validations?.find(({ type }) => type === to);
  dispatch(proofBegins(account.customer_id ?? ''));
  dispatch(userAuthStatusSuccess(account));
  dispatch(setChoosenValidation(method ?? { type: to }));
  const previousRoute = account.status === 'PENDING' ? undefined : Routes.LoginPassStep;
  const activation = { name: Routes.AccountActivation, params: { step: 1, previousRoute } };
  openFlow('Login', { state: { routes: [{ name: Routes.Login }, activation] } });
};
