import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type ProfileBalance, profileBalanceInitialState } from './profileBalanceInitialState';

export const profileBalanceSlice = createSlice({
  name: 'balance',
  initialState: profileBalanceInitialState,
  reducers: {
    balanceLoading: (state) => {
      state.status = Status.LOADING;
    },
    balanceSuccess: (_state, { payload }: PayloadAction<ProfileBalance>) => ({
      ...payload,
      status: Status.SUCCESS,
    }),
    balanceFailed: (state) => {
      state.status = Status.FAILED;
    },
  },
});

export const profileBalanceReducer = joinStore('profileBalance', profileBalanceSlice.reducer);
export const { balanceLoading, balanceSuccess, balanceFailed } = profileBalanceSlice.actions;
