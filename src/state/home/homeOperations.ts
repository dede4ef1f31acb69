import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { getHomeData, type HomeAudience } from '@/services/homeService';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { homeFailed, homeInProgress, homeSuccess } from './homeSlice';

const requests = latest();

export const homeThunk =
  (identifier: HomeAudience): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isLatest = requests.begin();
    dispatch(homeInProgress());
    try {
      const home = await getHomeData(identifier);
      if (isLatest()) dispatch(homeSuccess(home));
    } catch {
      if (!isLatest()) return;
      showToastError(NOT_COMPLETED_MESSAGE);
      dispatch(homeFailed());
    }
  };
