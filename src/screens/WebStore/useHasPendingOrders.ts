import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchHasOrdersPendingItems } from '@/state/sociaStore/clientOrderOperations';
import {
  selectHasPendingOrdersItems,
  selectSociaOrderDetailsStatus,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { useAppReturn } from '@/utils/useAppReturn';

/**
 * Whether her clients' orders still have something to buy. Clients order at any time, so it is read
 * whenever the screen comes to light, also with the app, and again when what she did with an order is
 * answered later.
 */
export const useHasPendingOrders = (): boolean => {
  const dispatch = useDispatch<AppDispatch>();
  const isFocused = useIsFocused();
  const openOrderStatus = useSelector(selectSociaOrderDetailsStatus);
  // biome-ignore lint/correctness/useExhaustiveDependencies: read again whenever that order moves on
  useEffect(() => {
    if (isFocused) void dispatch(fetchHasOrdersPendingItems());
  }, [dispatch, isFocused, openOrderStatus]);
  useAppReturn(() => isFocused && dispatch(fetchHasOrdersPendingItems()));
  return useSelector(selectHasPendingOrdersItems);
};
