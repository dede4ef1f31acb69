import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import {
  type MultiOrderRow,
  type MultiOrderState,
  multiOrderInitialState,
  type RowList,
} from './multiOrderInitialState';

type RowAction<Known = object> = PayloadAction<{ index: number } & Known>;

const mark = statusMarker<MultiOrderState>();

/** Rows before it that were never looked up are there but empty, so that each keeps its place. */
const startRow =
  (list: RowList) =>
  (state: MultiOrderState, { payload }: RowAction<{ productId: string }>) => {
    const rows = state[list];
    while (rows.length < payload.index) {
      rows.push({ status: Status.IDLE, productId: '', sizes: [] });
    }
    rows[payload.index] = { status: Status.LOADING, productId: payload.productId, sizes: [] };
  };

const fillRow =
  (list: RowList) =>
  (state: MultiOrderState, { payload }: RowAction<Omit<MultiOrderRow, 'status'>>) => {
    const { index, productId, sizes } = payload;
    if (state[list][index]) state[list][index] = { status: Status.SUCCESS, productId, sizes };
  };

const failRow =
  (list: RowList) =>
  (state: MultiOrderState, { payload }: PayloadAction<number>) => {
    const row = state[list][payload];
    if (row) row.status = Status.FAILED;
  };

const removeRow =
  (list: RowList) =>
  (state: MultiOrderState, { payload }: RowAction) => {
    state[list].splice(payload.index, 1);
  };

const clearRows = (list: RowList) => (state: MultiOrderState) => {
  state[list] = [];
  state.cartStatus = Status.IDLE;
};

export const multiOrder = createSlice({
  name: 'multiOrder',
  initialState: multiOrderInitialState,
  reducers: {
    multiOrderLoading: startRow('sizes'),
    multiOrderSuccess: fillRow('sizes'),
    multiOrderFailed: failRow('sizes'),
    multiOrderRemove: removeRow('sizes'),
    multiOrderClear: clearRows('sizes'),

    rejectedInStoreItemsLoading: startRow('rejectedInStoreItems'),
    rejectedInStoreItemsSuccess: fillRow('rejectedInStoreItems'),
    rejectedInStoreItemsFailed: failRow('rejectedInStoreItems'),
    rejectedInStoreItemRemove: removeRow('rejectedInStoreItems'),
    rejecterInStoreClear: clearRows('rejectedInStoreItems'),

    sociaStoreNewOrderItemsLoading: startRow('sociaStoreNewOrderItems'),
    sociaStoreNewOrderItemsSuccess: fillRow('sociaStoreNewOrderItems'),
    sociaStoreNewOrderItemsFailed: failRow('sociaStoreNewOrderItems'),
    sociaStoreNewOrderItemRemove: removeRow('sociaStoreNewOrderItems'),
    sociaStoreNewOrderClear: clearRows('sociaStoreNewOrderItems'),

    cartLoading: mark('cartStatus', Status.LOADING),
    cartSuccess: mark('cartStatus', Status.SUCCESS),
    cartFailed: mark('cartStatus', Status.FAILED),
  },
});

export const multiOrderReducer = multiOrder.reducer;
export const {
  multiOrderLoading,
  multiOrderSuccess,
  multiOrderFailed,
  multiOrderRemove,
  multiOrderClear,
  rejectedInStoreItemsLoading,
  rejectedInStoreItemsSuccess,
  rejectedInStoreItemsFailed,
  rejectedInStoreItemRemove,
  rejecterInStoreClear,
  sociaStoreNewOrderItemsLoading,
  sociaStoreNewOrderItemsSuccess,
  sociaStoreNewOrderItemsFailed,
  sociaStoreNewOrderItemRemove,
  sociaStoreNewOrderClear,
  cartLoading,
  cartSuccess,
  cartFailed,
} = multiOrder.actions;
