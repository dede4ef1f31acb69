import { openFlow } from '@/routes/places';
import { Routes } from '@/routes/routes';
import { takeLeftCode } from '@/services/sentCodes';
import { proofBegins, setChoosenValidation, userAuthStatusSuccess } from '@/state/login/loginSlice';
import type { AppThunk } from '@/state/store';

/**
 * A visitor was looking up the code for her password when the phone ended the app: opens the step in which
 * she can enter it, unless she has gone on from here.
 */
export const awaitCode =
  (isHere: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isHere()) return;
    const code = await takeLeftCode(({ purpose }) => purpose === 'account');
    if (code?.purpose !== 'account' || !isHere()) return;

    const { account, to } = code;
    const method = account.validations?.find(({ type }) => type === to);
    dispatch(proofBegins());
    dispatch(userAuthStatusSuccess(account));
    dispatch(setChoosenValidation(method ?? { type: to }));
    const previousRoute = account.status === 'PENDING' ? undefined : Routes.LoginPassStep;
    const activation = { name: Routes.AccountActivation, params: { step: 1, previousRoute } };
    openFlow('Login', { state: { routes: [{ name: Routes.Login }, activation] } });
  };
