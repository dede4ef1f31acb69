import { validateToken } from '@/state/session/restoreSession';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { deleteData } from '@/utils/storage';

/** Runs once, when the app opens. It ends as soon as the session is restored and the shop appears. */
export const startUp = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Left by versions that kept the session elsewhere.
  await deleteData('userToken').catch(() => {});
  await dispatch(validateToken());
  void dispatch(doTheRest());
};

const doTheRest = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const { finishStartUp } = await import('./finishStartUp');
    await dispatch(finishStartUp());
  } catch (error) {
    CrashReporter.recordError('startUp', error);
  }
};
