import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '@/state/store';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError, showToastSuccess } from '@/utils/toast';

/** A failure whose message is meant for the customer. */
export class ToldFailure extends Error {}

interface Change {
  loading: () => UnknownAction;
  success: () => UnknownAction;
  failed: () => UnknownAction;
  /** What she reads afterwards. */
  done?: string;
  failure: string;
  change: AppThunk<Promise<void>>;
}

/** Runs a change and shows how far it has come. What ends after she has left is forgotten. */
export const runChange =
  ({ loading, success, failed, done, failure, change }: Change): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(loading());
    try {
      await dispatch(change);
      if (!isSameSession()) return;
      dispatch(success());
      if (done) showToastSuccess(done);
    } catch (error) {
      if (!isSameSession()) return;
      showToastError(error instanceof ToldFailure ? error.message : failure);
      dispatch(failed());
    }
  };
