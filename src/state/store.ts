import { configureStore, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { rememberCart } from './cart/rememberCart';
import { rememberCatalogs } from './catalogs/rememberCatalogs';
import { rememberChoices } from './checkout/rememberChoices';
import { type RootState, rootReducer } from './rootReducer';

export type { RootState } from './rootReducer';

export const stateStore = configureStore({
  reducer: rootReducer,
  // The state may hold maps and sets, and its checks would slow every action down.
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ immutableCheck: false, serializableCheck: false }).concat(
      rememberCart,
      rememberCatalogs,
      rememberChoices,
    ),
});

export type AppDispatch = typeof stateStore.dispatch;

/** An asynchronous operation: `dispatch(addChosenSize())` answers what it returns. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;
