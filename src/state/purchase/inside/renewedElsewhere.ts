import type { AppThunk } from '@/state/store';
import { findMembershipEnd } from '@/state/user/userOperations';
import { selectAffiliationInfo } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';

// Two phones, one membership: what she pays on one of them, the other learns only from its end.

const flows = latestOfCustomer();
let known: { end: string; isOfFlow: () => boolean } | undefined;

const toDay = (end?: string | null) => end?.split(' ')[0] ?? '';

/** Empty where the shop has none, or doesn't tell. */
const readEnd = (): AppThunk<Promise<string>> => async (dispatch) =>
  toDay(await dispatch(findMembershipEnd('')));

/** She begins to renew, or has read when her membership `ends`: from here on she counts on that. */
export const watchMembershipEnd =
  (ends?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isOfFlow = flows.begin();
    const { affiliation_end_date } = selectAffiliationInfo(getState()).affiliation_status;
    const end =
      ends || toDay(affiliation_end_date) || (await dispatch(readEnd()).catch(() => undefined));
    if (end && isOfFlow()) known = { end, isOfFlow };
  };

export const forgetMembershipEnd = flows.cancel;

/**
 * Until when she is a member by now, unless she counts on that already. `hasMoved` since she began: where
 * that couldn't be read, nobody knows. Fails when the end can't be read just now.
 */
export const findNewEnd =
  (): AppThunk<Promise<{ end: string; hasMoved: boolean } | undefined>> => async (dispatch) => {
    const end = await dispatch(readEnd());
    const before = known?.isOfFlow() ? known.end : undefined;
    return end && end !== before ? { end, hasMoved: before !== undefined } : undefined;
  };
