import { validateToken } from '@/state/splash/splashOperations';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { deleteData } from '@/utils/storage';

/** Runs once, when the app opens. The shop appears as soon as the session is restored. */
export const startUp = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Left by versions that kept the session elsewhere.
  await deleteData('userToken').catch(() => {});
  await dispatch(validateToken());
  try {
    const { finishStartUp } = await import('./finishStartUp');
    await dispatch(finishStartUp());
  } catch (error) {
    CrashReporter.recordError('startUp', error);
  }
};
