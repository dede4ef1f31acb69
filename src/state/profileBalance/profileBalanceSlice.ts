import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type ProfileBalance, profileBalanceInitialState } from './profileBalanceInitialState';

const mark = statusMarker<typeof profileBalanceInitialState>();

const profileBalanceSlice = createSlice({
  name: 'balance',
  initialState: profileBalanceInitialState,
  reducers: {
    balanceLoading: mark('status', Status.LOADING),
    balanceSuccess: (_state, { payload }: PayloadAction<ProfileBalance>) => ({
      ...payload,
      status: Status.SUCCESS,
    }),
    balanceFailed: mark('status', Status.FAILED),
  },
});

export const profileBalanceReducer = profileBalanceSlice.reducer;
export const { balanceLoading, balanceSuccess, balanceFailed } = profileBalanceSlice.actions;
