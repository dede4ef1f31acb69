import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CreditStateValue, CreditTableRow } from '@/domain/credit';
import { fieldSetter } from '@/state/fieldSetter';
import { statusMarker } from '@/state/statusMarker';
import { Status } from '@/utils/status';
import { type FinavelState, INITIAL_STATE } from './finavelInitialState';

const mark = statusMarker<FinavelState>();
const set = fieldSetter<FinavelState>();

/** The member's credit line. */
const finavelSlice = createSlice({
  name: 'finavel',
  initialState: INITIAL_STATE,
  reducers: {
    finavelInfoInProgress: mark('status', Status.LOADING),
    finavelInfoSuccess: (state, { payload }: PayloadAction<FinavelState['summary']>) => {
      state.summary = payload;
      state.status = Status.SUCCESS;
    },
    finavelInfoFailed: mark('status', Status.FAILED),

    updateUserCreditsInfoInProgress: mark('creditsStatus', Status.LOADING),
    updateUserCreditsInfoSuccess: (state, { payload }: PayloadAction<FinavelState['credits']>) => {
      state.credits = payload;
      state.creditsStatus = Status.SUCCESS;
    },
    updateUserCreditsInfoFailure: (state) => {
      state.credits = {};
      state.creditsStatus = Status.FAILED;
    },

    createCreditPaymentReferenceInProgress: (state) => {
      state.paymentReference = undefined;
      state.paymentReferenceStatus = Status.LOADING;
    },
    createCreditPaymentReferenceSuccess: (
      state,
      { payload }: PayloadAction<Pick<FinavelState, 'paymentReference' | 'paymentTotal'>>,
    ) => {
      state.paymentReference = payload.paymentReference;
      state.paymentTotal = payload.paymentTotal;
      state.paymentReferenceStatus = Status.SUCCESS;
    },
    createCreditPaymentReferenceFailure: (state) => {
      state.paymentReference = undefined;
      state.paymentReferenceStatus = Status.FAILED;
    },

    tableDataInProgress: mark('tableStatus', Status.LOADING),
    tableDataSuccess: (
      state,
      { payload }: PayloadAction<{ type: CreditStateValue; data: CreditTableRow[] }>,
    ) => {
      state.tableInfo[payload.type] = { data: payload.data };
      state.tableStatus = Status.SUCCESS;
    },
    tableDataFailed: mark('tableStatus', Status.FAILED),
    finavelTableInfoReset: (state) => {
      state.tableInfo = INITIAL_STATE.tableInfo;
      state.tableStatus = INITIAL_STATE.tableStatus;
    },

    updateAvailability: set('availability'),
    updateToken: set('token'),
    finavelInfoReset: () => INITIAL_STATE,
  },
});

export const {
  finavelInfoInProgress,
  finavelInfoSuccess,
  finavelInfoFailed,
  updateUserCreditsInfoInProgress,
  updateUserCreditsInfoSuccess,
  updateUserCreditsInfoFailure,
  createCreditPaymentReferenceInProgress,
  createCreditPaymentReferenceSuccess,
  createCreditPaymentReferenceFailure,
  tableDataInProgress,
  tableDataSuccess,
  tableDataFailed,
  finavelTableInfoReset,
  updateAvailability,
  updateToken,
  finavelInfoReset,
} = finavelSlice.actions;
export const finavelReducer = finavelSlice.reducer;
