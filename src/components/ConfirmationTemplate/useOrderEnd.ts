import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { openOrders } from '@/routes/places';
import { getOrderCreationStatusInfo } from '@/state/payment/orderStatusOperations';
import type { AppDispatch, AppThunk } from '@/state/store';

const FIRST_QUESTION_MS = 1000;

/**
 * A confirmation's page asks what became of its order, and `leave` is dispatched however it closes.
 * Answers how to ask again. A page that was loaded anew after all was told leads to her orders.
 */
export const useOrderEnd = (leave: () => AppThunk): (() => void) => {
  const dispatch = useDispatch<AppDispatch>();
  const ask = async () => {
    if (!(await dispatch(getOrderCreationStatusInfo()))) openOrders();
  };
  const begin = useEffectEvent(() => void ask());
  const end = useEffectEvent(() => dispatch(leave()));
  useEffect(() => {
    const timer = setTimeout(() => begin(), FIRST_QUESTION_MS);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, []);
  return () => void ask();
};
