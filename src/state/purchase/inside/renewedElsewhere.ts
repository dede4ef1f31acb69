import { getUserAffiliationInformation } from '@/services/customerService';
import type { AppThunk } from '@/state/store';
import { selectAffiliationInfo, selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';

// Two phones, one membership: what she pays on one of them, the other learns only from its end.

const flows = latestOfCustomer();
let known: { end: string; isOfFlow: () => boolean } | undefined;

const toDay = (end = '') => end.split(' ')[0];

const readEnd = (): AppThunk<Promise<string | undefined>> => async (_dispatch, getState) => {
  const information = await getUserAffiliationInformation(selectUserCustomerId(getState())).catch(
    () => undefined,
  );
  return toDay(information?.affiliation_status.affiliation_end_date) || undefined;
};

/** She begins to renew, or has read when her membership `ends`: from here on she counts on that. */
export const watchMembershipEnd =
  (ends?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isOfFlow = flows.begin();
    const { affiliation_end_date } = selectAffiliationInfo(getState()).affiliation_status;
    const end = ends || toDay(affiliation_end_date) || (await dispatch(readEnd()));
    if (end && isOfFlow()) known = { end, isOfFlow };
  };

export const forgetMembershipEnd = flows.cancel;

/**
 * Until when she is a member by now, if that has changed since she began. Without an answer she counts
 * as what she was.
 */
export const findNewEnd = (): AppThunk<Promise<string | undefined>> => async (dispatch) => {
  if (!known?.isOfFlow()) {
    await dispatch(watchMembershipEnd());
    return undefined;
  }
  const end = await dispatch(readEnd());
  return end === known.end ? undefined : end;
};
