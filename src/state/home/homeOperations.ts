import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { getHomeData, type HomeAudience } from '@/services/homeService';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { latest } from '@/utils/lateAnswers';
import { homeFailed, homeInProgress, homeSuccess } from './homeSlice';

const requests = latest();

export const homeThunk = (identifier: HomeAudience) =>
  load(requests, {
    begin: homeInProgress,
    read: () => getHomeData(identifier),
    done: homeSuccess,
    fail: homeFailed,
    failure: NOT_COMPLETED_MESSAGE,
  });

/** Once more, for whoever looks at it now. */
export const reloadHome = (): AppThunk => (dispatch, getState) => {
  void dispatch(homeThunk(selectUserIsSocia(getState()) ? 'member' : 'customer'));
};

/** Whose home was asked for before there was a screen to show it. */
let askedAhead: HomeAudience | undefined;

export const askForHomeAhead =
  (identifier: HomeAudience): AppThunk<Promise<void>> =>
  async (dispatch) => {
    askedAhead = identifier;
    await dispatch(homeThunk(identifier));
  };

/** Loads what the screen shows, unless the start of the app has seen to it already. */
export const openHome =
  (identifier: HomeAudience): AppThunk =>
  (dispatch) => {
    if (identifier !== askedAhead) void dispatch(homeThunk(identifier));
    askedAhead = undefined;
  };
