import type { CustomerNumber } from '@/domain/customer';
import { type EarningsMargin, orUsualMargins } from '@/domain/margins';
import { getEarningsMargins, updateEarningsMargin } from '@/services/productService';
import { RefusedRequest } from '@/services/request';
import { change, load, type Outcome } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { updateEarningMargins } from '@/state/user/userSlice';
import { latestOfCustomer } from '@/utils/lateAnswers';
import { oweReading, settleReading } from '@/utils/owedReadings';
import { selectEditedMargins } from './myMarginsSelectors';
import {
  beginCatalogMargins,
  resetLocalEarningsMargin,
  updateLocalEarningMargins,
  updateMyMarginsFailed,
  updateMyMarginsInProgress,
  updateMyMarginsSuccess,
} from './myMarginsSlice';

/** Who has only looked at another way to earn has edited nothing, and follows what is saved. */
export const editMargins =
  (changes: Partial<EarningsMargin>): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateLocalEarningMargins(changes));
    const isAsSaved = Object.keys(selectEditedMargins(getState())).length === 0;
    if (isAsSaved) dispatch(resetLocalEarningsMargin());
  };

/** The next custom catalog begins with the margins that she has saved. */
export const resetCatalogMargins = (): AppThunk => (dispatch, getState) => {
  dispatch(beginCatalogMargins(getState().user.earningsMargin));
};

const readings = latestOfCustomer();

/**
 * Brings a member's saved margins. Without an answer she keeps those that are known; what she is editing
 * stays in any case.
 */
export const getEarningsMargin =
  (): AppThunk<Promise<Outcome<Partial<EarningsMargin>>>> => async (dispatch, getState) =>
    getState().user.isSocia
      ? dispatch(
          load(readings, {
            // What she is saving counts.
            record: 'margins',
            // Nobody needs to ask for them beside this one.
            begin: () => settleReading('margins'),
            read: ({ user }) => getEarningsMargins(user.customerId).then(orUsualMargins),
            done: updateEarningMargins,
            fail: () => oweReading('margins', () => dispatch(getEarningsMargin())),
          }),
        )
      : { how: 'late' };

const NOT_SAVED = 'No pudimos guardar tus márgenes. Inténtalo de nuevo.';

/**
 * A save may replace the whole record, so the changes go on top of what is saved now. `failure` is what
 * she reads if they aren't saved; with an empty one, whoever saves them tells her.
 */
export const updateUserEarningsMargins = (
  customerId: CustomerNumber,
  margins: Partial<EarningsMargin>,
  failure = NOT_SAVED,
) =>
  change({
    record: 'margins',
    begin: updateMyMarginsInProgress,
    send: async () => {
      const saved = await getEarningsMargins(customerId).catch((error) => {
        // Nothing has been sent so far, so nobody needs to look it up.
        throw new Error(`Her margins can't be read: ${error}`);
      });
      // Her first margin says that it is hers, and the same for every price.
      const changed = {
        cv_suggested_margin: false,
        custom_range_margin: false,
        ...orUsualMargins(saved),
        ...margins,
      };
      await updateEarningsMargin(customerId, changed);
      return changed;
    },
    // Her web store asks the new prices by then; what she quotes herself mustn't differ.
    lookUp: async () => {
      const saved = await getEarningsMargins(customerId);
      return isSaved(margins, saved) ? saved : undefined;
    },
    isTold: () => failure !== '',
    done: (changed) => (dispatch) => {
      dispatch(updateEarningMargins(changed));
      void dispatch(getEarningsMargin());
      dispatch(updateMyMarginsSuccess());
    },
    fail: (error) => (dispatch) => {
      // They may have been saved all the same, and her web store asks them then.
      if (!(error instanceof RefusedRequest)) {
        oweReading('margins', () => dispatch(getEarningsMargin()));
      }
      dispatch(updateMyMarginsFailed());
    },
    failure,
  });

/** The backend may answer a number for a text, and leave out what is empty. */
const isSaved = (margins: Partial<EarningsMargin>, saved: Partial<EarningsMargin>): boolean => {
  const found: Record<string, unknown> = { ...saved };
  return Object.entries(margins).every(
    ([field, value]) => Number(value ?? 0) === Number(found[field] ?? 0),
  );
};

/** Saves margins of the member who is signed in. */
export const sendNewMargins =
  (
    margins: Partial<EarningsMargin>,
    failure?: string,
  ): AppThunk<Promise<Outcome<Partial<EarningsMargin>>>> =>
  (dispatch, getState) =>
    dispatch(updateUserEarningsMargins(getState().user.customerId, margins, failure));
