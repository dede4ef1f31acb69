import { getMenu } from '@/services/menuService';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { upperCapitalLetters } from '@/utils/formatting';
import { latest } from '@/utils/lateAnswers';
import { selectMenuState } from './menuSelectors';
import { menuFailed, menuInProgress, menuSuccess, updateMenuList } from './menuSlice';

const requests = latest();

export const fetchMenu = () =>
  load(requests, {
    begin: menuInProgress,
    read: getMenu,
    done: menuSuccess,
    fail: menuFailed,
    failure: 'No se pudo completar la petición',
  });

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
