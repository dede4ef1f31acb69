import { getUserAffiliationInformation } from '@/services/customerService';
import type { AppThunk } from '@/state/store';
import { selectAffiliationInfo, selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';

// Two phones, one membership: what she pays on one of them, the other learns only from its end.

const flows = latestOfCustomer();
let known: { end: string; isOfFlow: () => boolean } | undefined;

const toDay = (end?: string | null) => end?.split(' ')[0] ?? '';

/** Empty where the shop has none. */
const readEnd = (): AppThunk<Promise<string>> => async (_dispatch, getState) => {
  const { affiliation_status } = await getUserAffiliationInformation(
    selectUserCustomerId(getState()),
  );
  return toDay(affiliation_status.affiliation_end_date);
};

/** She begins to renew, or has read when her membership `ends`: from here on she counts on that. */
export const watchMembershipEnd =
  (ends?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isOfFlow = flows.begin();
    const { affiliation_end_date } = selectAffiliationInfo(getState()).affiliation_status;
    const end =
      ends || toDay(affiliation_end_date) || (await dispatch(readEnd()).catch(() => undefined));
    if (end !== undefined && isOfFlow()) known = { end, isOfFlow };
  };

export const forgetMembershipEnd = flows.cancel;

/**
 * Until when she is a member by now, unless she counts on that already. `hasMoved` since she began: where
 * that couldn't be read, nobody knows. Fails when the end can't be read now.
 */
export const findNewEnd =
  (): AppThunk<Promise<{ end: string; hasMoved: boolean } | undefined>> => async (dispatch) => {
    const end = await dispatch(readEnd());
    const before = known?.isOfFlow() ? known.end : undefined;
    return end && end !== before ? { end, hasMoved: before !== undefined } : undefined;
  };
