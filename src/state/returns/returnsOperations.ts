import { getDevolutionGuides } from '@/services/returnsService';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { returnsFailed, returnsInProgress, returnsSuccess } from './returnsSlice';

export const fetchDevolutionGuides = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  dispatch(returnsInProgress());
  try {
    const { guides } = await getDevolutionGuides(selectUserCustomerId(getState()));
    if (isSameSession()) dispatch(returnsSuccess(guides));
  } catch {
    if (!isSameSession()) return;
    showToastError('Ha ocurrido un error. Por favor, intente nuevamente más tarde.');
    dispatch(returnsFailed());
  }
};
