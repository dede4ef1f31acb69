import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type MercadoPagoState,
  MPStatus,
  mercadopagoInitialState,
} from './mercadopagoInitialState';

/** Carries a payment from the order that asks for it to the provider's web checkout, and back. */
const mercadopagoSlice = createSlice({
  name: 'mercadopago',
  initialState: mercadopagoInitialState,
  reducers: {
    openMercadoPagoFlow: (
      state,
      { payload }: PayloadAction<Pick<MercadoPagoState, 'preferenceId' | 'initPoint' | 'orderId'>>,
    ) => {
      state.flowStatus = MPStatus.OPEN;
      state.preferenceId = payload.preferenceId;
      state.initPoint = payload.initPoint;
      state.orderId = payload.orderId;
    },
    finishMercadoPagoFlow: (
      state,
      { payload }: PayloadAction<MercadoPagoState['paymentResult']>,
    ) => {
      state.flowStatus = MPStatus.FINISHED;
      state.paymentResult = payload;
    },
    resetMercadoPagoFlow: () => mercadopagoInitialState,
  },
});

export const { openMercadoPagoFlow, finishMercadoPagoFlow, resetMercadoPagoFlow } =
  mercadopagoSlice.actions;
export const mercadopagoReducer = mercadopagoSlice.reducer;
