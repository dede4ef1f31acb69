import { isReadyRef } from '@/routes/navigationRef';
import type { AppThunk } from '@/state/store';

/** She may have left, or was signed out, before she knew what became of an order. */
export const confirmOrders = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!isReadyRef.current) return;
  const { hearOfOrders } = await import('@/state/payment/hearOfOrders');
  await dispatch(hearOfOrders());
};
