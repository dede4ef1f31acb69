import { createSlice } from '@reduxjs/toolkit';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { splashInitialState } from './splashInitialState';

export const splashSlice = createSlice({
  name: 'splash',
  initialState: splashInitialState,
  reducers: {
    splashSuccess: (state) => {
      state.status = Status.SUCCESS;
    },
    splashLoading: (state) => {
      state.status = Status.LOADING;
    },
  },
});

export const { splashSuccess, splashLoading } = splashSlice.actions;
export const splashReducer = joinStore('splash', splashSlice.reducer);
