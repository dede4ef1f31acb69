import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type CheckoutChoicesState,
  checkoutChoicesInitialState,
} from './checkoutChoicesInitialState';

const checkoutChoicesSlice = createSlice({
  name: 'checkoutChoices',
  initialState: checkoutChoicesInitialState,
  reducers: {
    /** What she says of one thing leaves the others as they are. */
    choseInCheckout: (state, { payload }: PayloadAction<Partial<CheckoutChoicesState>>) => {
      Object.assign(state, payload);
    },
    checkoutChoicesResetState: () => checkoutChoicesInitialState,
  },
});

export const { choseInCheckout, checkoutChoicesResetState } = checkoutChoicesSlice.actions;
export const checkoutChoicesReducer = checkoutChoicesSlice.reducer;
