import type { CustomerNumber } from '@/domain/customer';
import type { EarningsMargin } from '@/domain/margins';
import { getEarningsMargins, updateEarningsMargin } from '@/services/productService';
import { change, load, type Outcome } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { updateEarningMargins } from '@/state/user/userSlice';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { UNEXPLAINED_FAILURE } from '@/utils/toast';
import {
  updateLocalEarningMargins,
  updateMyMarginsFailed,
  updateMyMarginsInProgress,
  updateMyMarginsSuccess,
} from './myMarginsSlice';

/** Lets her start editing from these margins, or else from the saved ones. */
export const resetLocalEarningsMargin =
  (margins?: Partial<EarningsMargin>): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateLocalEarningMargins(margins ?? getState().user.earningsMargin));
  };

const readings = latestOfCustomer();

/**
 * Brings a member's saved margins, and lets her edit them from there; what she edits meanwhile stays.
 * Without an answer she keeps those that are known.
 */
export const getEarningsMargin =
  (): AppThunk<Promise<Outcome<EarningsMargin>>> => async (dispatch, getState) => {
    if (!getState().user.isSocia) return { how: 'late' };
    const edited = getState().myMargins.localEarningsMargin;
    return dispatch(
      load(readings, {
        read: ({ user }) => getEarningsMargins(user.customerId),
        done: (margins) => () => {
          dispatch(updateEarningMargins(margins));
          if (getState().myMargins.localEarningsMargin === edited) {
            dispatch(resetLocalEarningsMargin(margins));
          }
        },
      }),
    );
  };

/** The backend replaces the whole record, so the changes go on top of what it has now. */
export const updateUserEarningsMargins = (
  customerId: CustomerNumber,
  margins: Partial<EarningsMargin>,
) =>
  change({
    record: 'margins',
    begin: updateMyMarginsInProgress,
    send: async () => {
      const changed = { ...(await getEarningsMargins(customerId)), ...margins };
      await updateEarningsMargin(customerId, changed);
      return changed;
    },
    done: (changed) => (dispatch) => {
      dispatch(updateEarningMargins(changed));
      void dispatch(getEarningsMargin());
      dispatch(updateMyMarginsSuccess());
    },
    fail: updateMyMarginsFailed,
    failure: UNEXPLAINED_FAILURE,
  });

/** The same for the member who is signed in. */
export const sendNewMargins =
  (margins: Partial<EarningsMargin>): AppThunk<Promise<Outcome<EarningsMargin>>> =>
  (dispatch, getState) =>
    dispatch(updateUserEarningsMargins(getState().user.customerId, margins));
