import type { Status } from '@/utils/status';
import type { AppThunk, RootState } from './store';

/**
 * Runs an operation that reports through the state, and answers how it ended: for who acts on her
 * own attempt only, whatever the state was left at before.
 */
export const outcomeOf =
  (
    operation: AppThunk<Promise<void>>,
    selectStatus: (state: RootState) => Status,
  ): AppThunk<Promise<Status>> =>
  async (dispatch, getState) => {
    await dispatch(operation);
    return selectStatus(getState());
  };
