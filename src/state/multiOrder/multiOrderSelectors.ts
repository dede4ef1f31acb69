import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/state/store';
import type { RowList } from './multiOrderInitialState';

const selectRowsOf = (list: RowList) =>
  createSelector(
    [
      ({ multiOrder }: RootState) => multiOrder[list],
      ({ multiOrder }: RootState) => multiOrder.cartStatus,
    ],
    (sizes, cartStatus) => ({ sizes, cartStatus }),
  );

export const getMultiOrderSelector = selectRowsOf('sizes');
export const rejectedInStoreSelector = selectRowsOf('rejectedInStoreItems');
export const sociaStoreNewOrderSelector = selectRowsOf('sociaStoreNewOrderItems');
