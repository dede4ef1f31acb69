import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MenuItem } from '@/domain/menu';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type MenuState, menuInitialState } from './menuInitialState';

const mark = statusMarker<MenuState>();

const menuSlice = createSlice({
  name: 'menu',
  initialState: menuInitialState,
  reducers: {
    menuInProgress: mark('status', Status.LOADING),
    menuSuccess: (state, { payload }: PayloadAction<MenuItem[]>) => {
      state.status = Status.SUCCESS;
      state.menu = payload;
    },
    menuFailed: mark('status', Status.FAILED),
    updateMenuList: (state, { payload }: PayloadAction<string[]>) => {
      state.menuList = payload;
    },
  },
});

export const { menuInProgress, menuSuccess, menuFailed, updateMenuList } = menuSlice.actions;
export const menuReducer = menuSlice.reducer;
