import { getMenu } from '@/services/menuService';
import type { AppThunk } from '@/state/store';
import { showToastError } from '@/utils/toast';
import { menuFailed, menuInProgress, menuSuccess } from './menuSlice';

export const fetchMenu = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(menuInProgress());
  try {
    dispatch(menuSuccess(await getMenu()));
  } catch {
    showToastError('No se pudo completar la petición');
    dispatch(menuFailed());
  }
};
