import type { EarningsMargin } from '@/domain/margins';
import type { AppThunk } from '@/state/store';
import { updateLocalEarningMargins } from './myMarginsSlice';

/** Lets her start editing from these margins, or else from the saved ones. */
export const resetLocalEarningsMargin =
  (margins?: Partial<EarningsMargin>): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateLocalEarningMargins(margins ?? getState().user.earningsMargin));
  };
