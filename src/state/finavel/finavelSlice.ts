import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CreditStateValue, CreditTableRow } from '@/domain/credit';
import { joinStore } from '@/state/joinStore';
import { Status } from '@/state/status';
import { type FinavelState, INITIAL_STATE } from './finavelInitialState';

/** The member's credit line. */
export const finavelSlice = createSlice({
  name: 'finavel',
  initialState: INITIAL_STATE,
  reducers: {
    finavelInfoInProgress: (state) => {
      state.status = Status.LOADING;
    },
    finavelInfoSuccess: (state, { payload }: PayloadAction<FinavelState['summary']>) => {
      state.summary = payload;
      state.status = Status.SUCCESS;
    },
    finavelInfoFailed: (state) => {
      state.status = Status.FAILED;
    },

    updateUserCreditsInfoInProgress: (state) => {
      state.status = Status.LOADING;
    },
    updateUserCreditsInfoSuccess: (state, { payload }: PayloadAction<FinavelState['credits']>) => {
      state.credits = payload;
      state.status = Status.SUCCESS;
    },
    updateUserCreditsInfoFailure: (state) => {
      state.credits = {};
      state.status = Status.FAILED;
    },

    createCreditPaymentReferenceInProgress: (state) => {
      state.paymentReference = undefined;
      state.status = Status.LOADING;
    },
    createCreditPaymentReferenceSuccess: (
      state,
      { payload }: PayloadAction<Pick<FinavelState, 'paymentReference' | 'paymentTotal'>>,
    ) => {
      state.paymentReference = payload.paymentReference;
      state.paymentTotal = payload.paymentTotal;
      state.status = Status.SUCCESS;
    },
    createCreditPaymentReferenceFailure: (state) => {
      state.paymentReference = undefined;
      state.status = Status.FAILED;
    },

    tableDataInProgress: (state) => {
      state.tableStatus = Status.LOADING;
    },
    tableDataSuccess: (
      state,
      { payload }: PayloadAction<{ type: CreditStateValue; data: CreditTableRow[] }>,
    ) => {
      state.tableInfo[payload.type] = { data: payload.data };
      state.tableStatus = Status.SUCCESS;
    },
    tableDataFailed: (state) => {
      state.tableStatus = Status.FAILED;
    },
    finavelTableInfoReset: (state) => {
      state.tableInfo = INITIAL_STATE.tableInfo;
      state.tableStatus = INITIAL_STATE.tableStatus;
    },

    updateAvailability: (state, { payload }: PayloadAction<FinavelState['availability']>) => {
      state.availability = payload;
    },
    updateToken: (state, { payload }: PayloadAction<string>) => {
      state.token = payload;
    },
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
export const finavelReducer = joinStore('finavel', finavelSlice.reducer);
