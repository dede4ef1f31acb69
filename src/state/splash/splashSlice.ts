import { createSlice } from '@reduxjs/toolkit';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type SplashState, splashInitialState } from './splashInitialState';

const mark = statusMarker<SplashState>();

const splashSlice = createSlice({
  name: 'splash',
  initialState: splashInitialState,
  reducers: {
    splashSuccess: mark('status', Status.SUCCESS),
    splashLoading: mark('status', Status.LOADING),
  },
});

export const { splashSuccess, splashLoading } = splashSlice.actions;
export const splashReducer = splashSlice.reducer;
