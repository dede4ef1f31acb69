import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isReadyRef } from '@/routes/navigationRef';
import { selectIsLoggedUser } from '@/state/login/loginSelectors';
import type { AppDispatch, AppThunk } from '@/state/store';
import { STORAGE_IDENTIFIERS, verifyData } from '@/utils/storage';
import { useAppReturn } from '@/utils/useAppReturn';

/** She may have left, or was signed out, before she knew what became of an order. */
export const followOrders = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!isReadyRef.current) return;
  const orders = await import('@/state/payment/followOrder');
  await dispatch(orders.followOrders());
};

/** While she was in another app, her bank or a till may have taken the money. */
const lookAfterOrders = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!isReadyRef.current || !(await verifyData(STORAGE_IDENTIFIERS.SENT_ORDER))) return;
  const orders = await import('@/state/payment/followOrder');
  await dispatch(orders.lookAfterOrders());
};

/** Whoever signs in or comes back hears what became of her orders. The start asks for itself. */
export const useOrdersOnTheirWay = () => {
  const dispatch = useDispatch<AppDispatch>();
  const isSignedIn = useSelector(selectIsLoggedUser);
  const wasSignedIn = useRef(isSignedIn);
  useEffect(() => {
    if (isSignedIn && !wasSignedIn.current) void dispatch(followOrders()).catch(() => {});
    wasSignedIn.current = isSignedIn;
  }, [isSignedIn, dispatch]);

  useAppReturn(() => void dispatch(lookAfterOrders()).catch(() => {}));
};
