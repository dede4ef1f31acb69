import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type StripeState, StripeStatus, stripeInitialState } from './stripeInitialState';

/** Carries a payment from the order that asks for it to the payment sheet, and back. */
const stripeSlice = createSlice({
  name: 'stripe',
  initialState: stripeInitialState,
  reducers: {
    openStripeFlow: (state, { payload }: PayloadAction<{ paymentIntent: string }>) => {
      state.flowStatus = StripeStatus.OPEN;
      state.paymentIntent = payload.paymentIntent;
    },
    finishStripeFlow: (state, { payload }: PayloadAction<StripeState['paymentResult']>) => {
      state.flowStatus = StripeStatus.FINISHED;
      state.paymentResult = payload;
    },
    resetStripeFlow: () => stripeInitialState,
  },
});

export const { openStripeFlow, finishStripeFlow, resetStripeFlow } = stripeSlice.actions;
export const stripeReducer = stripeSlice.reducer;
