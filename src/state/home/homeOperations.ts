import type { HomeData } from '@/domain/content';
import { NOT_COMPLETED_MESSAGE } from '@/services/connection';
import { getHomeData, type HomeAudience } from '@/services/homeService';
import { load, loadBehind, type Outcome } from '@/state/operations';
import type { AppThunk, RootState } from '@/state/store';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { latest } from '@/utils/lateAnswers';
import { oweReading, readWhatIsOwed, settleReading } from '@/utils/owedReadings';
import { Status } from '@/utils/status';
import { homeFailed, homeInProgress, homeSuccess } from './homeSlice';

const requests = latest();

export const homeThunk = (
  identifier: HomeAudience,
  isTold = true,
): AppThunk<Promise<Outcome<HomeData>>> =>
  load(requests, {
    begin: homeInProgress,
    read: () => getHomeData(identifier),
    done: (data) => {
      settleReading('home');
      return homeSuccess({ audience: identifier, data });
    },
    fail: (): AppThunk => (dispatch) => {
      // By then she may look at an order that she has just paid: she would take it for that one's failure.
      oweReading('home', () => dispatch(loadHome(false)));
      dispatch(homeFailed(identifier));
    },
    failure: isTold ? NOT_COMPLETED_MESSAGE : undefined,
  });

/** For whoever looks at it now. */
const loadHome =
  (isTold: boolean): AppThunk =>
  (dispatch, getState) => {
    void dispatch(homeThunk(audienceNow(getState()), isTold));
  };

const audienceNow = (state: RootState): HomeAudience =>
  selectUserIsSocia(state) ? 'member' : 'customer';

/** Loads home behind what she looks at, which stays if it fails. Answers whether it is new now. */
export const refreshHome = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (getState().home.status !== Status.SUCCESS) return false;
  const identifier = audienceNow(getState());
  const { how } = await dispatch(
    loadBehind(requests, {
      read: () => getHomeData(identifier),
      done: (data) => homeSuccess({ audience: identifier, data }),
    }),
  );
  return how === 'done';
};

/** Loads home once more, with all else that has failed since the start. */
export const reloadHome = (): AppThunk => (dispatch) => {
  settleReading('home');
  readWhatIsOwed();
  dispatch(loadHome(true));
};

/** Whose home was asked for before there was a screen to show it, and when. */
let askedAhead: { identifier: HomeAudience; at: number } | undefined;

/** A message that arrives starts the app without a screen, maybe hours before she opens it. */
const FRESH_MS = 60_000;

export const askForHomeAhead =
  (identifier: HomeAudience): AppThunk<Promise<void>> =>
  async (dispatch) => {
    askedAhead = { identifier, at: Date.now() };
    await dispatch(homeThunk(identifier));
  };

/** Loads what the screen shows, unless the start of the app has seen to it already. */
export const openHome =
  (identifier: HomeAudience): AppThunk =>
  (dispatch) => {
    const isThere = askedAhead?.identifier === identifier && Date.now() - askedAhead.at < FRESH_MS;
    if (!isThere) void dispatch(homeThunk(identifier));
    askedAhead = undefined;
  };
