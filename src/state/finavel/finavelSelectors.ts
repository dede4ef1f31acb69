import { createSelector } from '@reduxjs/toolkit';
import type { CreditStateValue } from '@/domain/credit';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

export const selectFinavelToken = ({ finavel }: RootState) => finavel.token;

export const selectFinavelSummaryState = createSelector(
  [
    ({ finavel }: RootState) => finavel.summary,
    ({ finavel }: RootState) => finavel.availability,
    ({ finavel }: RootState) => finavel.status,
  ],
  ({ linea, sobrante, estado, proximo, saldo, activacion }, availability, status) => ({
    maxCredit: linea?.credito,
    availableCredit: linea?.disponible,
    balance: sobrante,
    lineState: estado,
    totalMinimalPayment: proximo?.pago,
    totalToSettle: saldo?.liquida,
    totalToPay: saldo?.final,
    paymentDate: activacion?.fecha,
    availability,
    status,
  }),
);

const selectTable = createSelector(
  [
    ({ finavel }: RootState, creditState: CreditStateValue) => finavel.tableInfo[creditState],
    ({ finavel }: RootState) => finavel.tableStatus,
  ],
  (tableData, status) => ({ tableData, status }),
);

export const selectFinavelTableDataState =
  (creditState: CreditStateValue) =>
  (state: RootState): ReturnType<typeof selectTable> =>
    selectTable(state, creditState);

export const selectUserCredits = createSelector(
  [({ finavel }: RootState) => finavel.credits, ({ finavel }: RootState) => finavel.creditsStatus],
  (credits, status) => ({ credits, status, isLoading: status === Status.LOADING }),
);

export const selectUserPaymentReference = createSelector(
  [
    ({ finavel }: RootState) => finavel.paymentTotal,
    ({ finavel }: RootState) => finavel.paymentReference,
    ({ finavel }: RootState) => finavel.paymentReferenceStatus,
  ],
  (paymentTotal, paymentReference, status) => ({
    paymentTotal,
    paymentReference,
    isLoading: status === Status.LOADING,
  }),
);
