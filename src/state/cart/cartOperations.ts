import type { AppThunk } from '@/state/store';

// The bag is still to come; who signs in and who starts the app asks for it already.

/** Brings back the bag that was left on this device or, for a customer, on any other. */
export const updateCart = (): AppThunk<Promise<void>> => async () => {};

/** Makes the bag of this device the customer's. */
export const applyCartToUser = (): AppThunk<Promise<void>> => async () => {};
