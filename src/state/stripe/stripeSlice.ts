import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OrderId } from '@/state/order/orderInitialState';
import { type StripeState, StripeStatus, stripeInitialState } from './stripeInitialState';

/** Carries a payment from the order that asks for it to the payment sheet, and back. */
const stripeSlice = createSlice({
  name: 'stripe',
  initialState: stripeInitialState,
  reducers: {
    openStripeFlow: (
      _state,
      { payload }: PayloadAction<{ paymentIntent: string; orderId?: OrderId }>,
    ) => ({ ...stripeInitialState, flowStatus: StripeStatus.OPEN, ...payload }),
    handToProvider: (state) => {
      state.isWithProvider = true;
    },
    finishStripeFlow: (state, { payload }: PayloadAction<StripeState['paymentResult']>) => {
      state.flowStatus = StripeStatus.FINISHED;
      state.paymentResult = payload;
    },
    resetStripeFlow: () => stripeInitialState,
  },
});

export const { openStripeFlow, handToProvider, finishStripeFlow, resetStripeFlow } =
  stripeSlice.actions;
export const stripeReducer = stripeSlice.reducer;
