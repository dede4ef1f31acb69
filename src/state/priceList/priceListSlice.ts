import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type PriceListState, priceListInitialState } from './priceListInitialState';

const mark = statusMarker<PriceListState>();

const priceListSlice = createSlice({
  name: 'priceList',
  initialState: priceListInitialState,
  reducers: {
    priceListLoading: mark('status', Status.LOADING),
    priceListFailed: mark('status', Status.FAILED),
    priceListSuccess: (_state, { payload }: PayloadAction<Omit<PriceListState, 'status'>>) => ({
      ...payload,
      status: Status.SUCCESS,
    }),
    priceListClear: () => priceListInitialState,
  },
});

export const priceListReducer = priceListSlice.reducer;
export const { priceListLoading, priceListFailed, priceListSuccess, priceListClear } =
  priceListSlice.actions;
