import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MenuItem } from '@/domain/menu';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { menuInitialState } from './menuInitialState';

export const menuSlice = createSlice({
  name: 'menu',
  initialState: menuInitialState,
  reducers: {
    menuInProgress: (state) => {
      state.status = Status.LOADING;
    },
    menuSuccess: (state, { payload }: PayloadAction<MenuItem[]>) => {
      state.status = Status.SUCCESS;
      state.menu = payload;
    },
    menuFailed: (state) => {
      state.status = Status.FAILED;
    },
    updateMenuList: (state, { payload }: PayloadAction<string[]>) => {
      state.menuList = payload;
    },
  },
});

export const { menuInProgress, menuSuccess, menuFailed, updateMenuList } = menuSlice.actions;
export const menuReducer = joinStore('menu', menuSlice.reducer);
