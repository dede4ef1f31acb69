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
      showToastError('No se pudo completar la operación, por favor intente nuevamente');
      dispatch(homeFailed());
    }
  };

/** Whose home was asked for before there was a screen to show it. */
let askedAhead: HomeAudience | undefined;

export const askForHomeAhead = (identifier: HomeAudience): AppThunk<Promise<void>> => {
  askedAhead = identifier;
  return homeThunk(identifier);
};

/** Loads what the screen shows, unless the start of the app has seen to it already. */
export const openHome =
  (identifier: HomeAudience): AppThunk =>
  (dispatch) => {
    if (identifier !== askedAhead) void dispatch(homeThunk(identifier));
    askedAhead = undefined;
  };
