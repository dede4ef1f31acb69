import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { HomeData } from '@/domain/content';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type HomeState, homeInitialState } from './homeInitialState';

const mark = statusMarker<HomeState>();

const homeSlice = createSlice({
  name: 'home',
  initialState: homeInitialState,
  reducers: {
    homeInProgress: mark('status', Status.LOADING),
    homeSuccess: (state, { payload }: PayloadAction<HomeData>) => {
      state.status = Status.SUCCESS;
      state.data = payload;
    },
    homeFailed: mark('status', Status.FAILED),
    homeResetState: () => homeInitialState,
  },
});

export const { homeInProgress, homeSuccess, homeFailed, homeResetState } = homeSlice.actions;
export const homeReducer = homeSlice.reducer;
