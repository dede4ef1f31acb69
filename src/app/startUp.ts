import { onAppReturn } from '@/platform/appReturn';
import { validateToken } from '@/state/session/restoreSession';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { oweCode } from '@/utils/lostCode';
import { readWhatIsOwed } from '@/utils/owedReadings';
import { forgetData } from '@/utils/storage';

/** Runs once, when the app opens. It ends as soon as the session is restored and the shop appears. */
export const startUp = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Left by versions that kept the session elsewhere.
  await forgetData('userToken');
  await dispatch(validateToken());
};

/** What the first screen doesn't need; its files would only keep that waiting. */
export const doTheRest = (): AppThunk<Promise<void>> => async (dispatch) => {
  onAppReturn(readWhatIsOwed);
  try {
    const { finishStartUp } = await import('./finishStartUp').catch((error) => {
      oweCode();
      throw error;
    });
    await dispatch(finishStartUp());
  } catch (error) {
    CrashReporter.recordError('startUp', error);
  }
};
