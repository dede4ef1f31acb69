import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { HomeData } from '@/domain/content';
import type { HomeAudience } from '@/services/homeService';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type HomeState, homeInitialState } from './homeInitialState';

const mark = statusMarker<HomeState>();

const homeSlice = createSlice({
  name: 'home',
  initialState: homeInitialState,
  reducers: {
    homeInProgress: mark('status', Status.LOADING),
    homeSuccess: (
      state,
      { payload }: PayloadAction<{ audience: HomeAudience; data: HomeData }>,
    ) => {
      state.status = Status.SUCCESS;
      state.audience = payload.audience;
      state.data = payload.data;
    },
    /** What she saw last time stays, unless it was meant for a member and she isn't one. */
    homeFailed: (state, { payload }: PayloadAction<HomeAudience>) => {
      state.status = Status.FAILED;
      if (state.audience !== payload) state.data = homeInitialState.data;
    },
    homeResetState: () => homeInitialState,
  },
});

export const { homeInProgress, homeSuccess, homeFailed, homeResetState } = homeSlice.actions;
export const homeReducer = homeSlice.reducer;
