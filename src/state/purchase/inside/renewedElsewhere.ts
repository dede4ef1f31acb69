import { toDay } from '@/domain/customer';
import type { AppThunk } from '@/state/store';
import { findMembershipEnd } from '@/state/user/userOperations';
import { selectAffiliationInfo } from '@/state/user/userSelectors';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { getData, STORAGE_IDENTIFIERS } from '@/utils/storage';

// Two phones, one membership: what she pays on one of them, the other learns only from its end.

const flows = latestOfCustomer();
let known: { end: string; isOfFlow: () => boolean; isPaidAnew?: boolean } | undefined;

/** The end that she renews. */
export const getKnownEnd = (): string | undefined => (known?.isOfFlow() ? known.end : undefined);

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

/** Whether she has paid what follows on that end, which the shop may count hours later. */
export const hasRenewed = async (): Promise<boolean> => {
  const end = getKnownEnd();
  if (end === undefined || known?.isPaidAnew) return false;
  return end === (await getData(STORAGE_IDENTIFIERS.HIDE_CINTILLO));
};

/** She wants two of them, and isn't asked again. */
export const agreeToRenewAnew = (): void => {
  if (known) known.isPaidAnew = true;
};

/**
 * Until when she is a member by now, unless she counts on that already. `hasMoved` since she began: where
 * that couldn't be read, nobody knows. Fails when the end can't be read just now.
 */
export const findNewEnd =
  (): AppThunk<Promise<{ end: string; hasMoved: boolean } | undefined>> => async (dispatch) => {
    const end = await dispatch(readEnd());
    const before = getKnownEnd();
    return end && end !== before ? { end, hasMoved: before !== undefined } : undefined;
  };
