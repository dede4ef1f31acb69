import { FIRST_APP_OPENING } from '@/config/constants';
import { selectCache } from '@/state/cache/cacheSelectors';
import { setItem } from '@/state/cache/cacheSlice';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppThunk } from '@/state/store';
import { hasSessionEnded } from '@/utils/lateAnswers';
import { storeData, verifyData } from '@/utils/storage';

const TRIES = 11;

/** Remembers on the device that the app has been opened; a full or busy device gets some more chances. */
export const markAppWasOpening = async (): Promise<void> => {
  for (let left = TRIES; left > 0; left--) {
    if (await storeData(FIRST_APP_OPENING, 'true')) return;
  }
};

/** Whether the app has never been opened before; asked once while it runs. */
export const isFirstOpening = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // What the device knew went with her session; who is or was signed in has been here before.
  if (hasSessionEnded() || selectIsLoggedUser(getState())) return false;
  if (selectCache(getState()).has(FIRST_APP_OPENING)) return false;
  dispatch(setItem({ key: FIRST_APP_OPENING, value: 'true' }));
  return !(await verifyData(FIRST_APP_OPENING));
};
