import { getMenu } from '@/services/menuService';
import type { AppThunk } from '@/state/store';
import { upperCapitalLetters } from '@/utils/formatting';
import { showToastError } from '@/utils/toast';
import { selectMenuState } from './menuSelectors';
import { menuFailed, menuInProgress, menuSuccess, updateMenuList } from './menuSlice';

export const fetchMenu = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(menuInProgress());
  try {
    dispatch(menuSuccess(await getMenu()));
  } catch {
    showToastError('No se pudo completar la petición');
    dispatch(menuFailed());
  }
};

/** The titles of the opened levels follow the screens. */
export const openMenuLevel =
  (name: string): AppThunk =>
  (dispatch, getState) => {
    const { menuList } = selectMenuState(getState());
    dispatch(updateMenuList([...menuList, upperCapitalLetters(name.toLowerCase())]));
  };

export const leaveMenuLevel = (): AppThunk => (dispatch, getState) => {
  dispatch(updateMenuList(selectMenuState(getState()).menuList.slice(0, -1)));
};
