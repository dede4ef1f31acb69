import {
  type CreditPaymentLine,
  type CreditStateValue,
  type FinavelCredits,
  toCreditTable,
} from '@/domain/credit';
import {
  authenticateFinavel,
  createCreditPaymentReference,
  getCreditInformationByState,
  getFinavelAvailability,
  getFinavelSummary,
  getPaymentReference,
  getUserCredits,
} from '@/services/creditService';
import type { AppThunk } from '@/state/store';
import { selectUserCustomerId } from '@/state/user/userSelectors';
import { latestOfCustomer, watchSession } from '@/utils/lateAnswers';
import { showToastError } from '@/utils/toast';
import { selectFinavelToken } from './finavelSelectors';
import {
  createCreditPaymentReferenceFailure,
  createCreditPaymentReferenceInProgress,
  createCreditPaymentReferenceSuccess,
  finavelInfoFailed,
  finavelInfoInProgress,
  finavelInfoSuccess,
  tableDataFailed,
  tableDataInProgress,
  tableDataSuccess,
  updateAvailability,
  updateToken,
  updateUserCreditsInfoFailure,
  updateUserCreditsInfoInProgress,
  updateUserCreditsInfoSuccess,
} from './finavelSlice';

const SUMMARY_FAILURE = 'Error al obtener el resumen de crédito.';

const summaries = latestOfCustomer();
const tables = latestOfCustomer();

/** Ends in a failure where the member left meanwhile: her token must not reach the next one. */
const authenticate = (): AppThunk<Promise<string>> => async (dispatch, getState) => {
  const isSameSession = watchSession();
  const token = await authenticateFinavel(selectUserCustomerId(getState()));
  if (!token || !isSameSession()) throw new Error('No token of the credit service');
  dispatch(updateToken(token));
  return token;
};

const getToken = (): AppThunk<Promise<string>> => async (dispatch, getState) =>
  selectFinavelToken(getState()) || dispatch(authenticate());

/** Loads the member's credit line, or why she has none. */
export const getFinavelInformation = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isAwaited = summaries.begin();
  const customerId = selectUserCustomerId(getState());
  dispatch(finavelInfoInProgress());
  try {
    const token = await dispatch(authenticate());
    const availability = await getFinavelAvailability(customerId, token);
    if (!isAwaited()) return;
    dispatch(updateAvailability(availability));
    if (!availability?.disponibilidad) {
      dispatch(finavelInfoFailed());
      return;
    }
    const summary = await getFinavelSummary(customerId, token);
    if (isAwaited()) dispatch(finavelInfoSuccess(summary));
  } catch {
    if (!isAwaited()) return;
    showToastError(SUMMARY_FAILURE);
    dispatch(finavelInfoFailed());
  }
};

export const getFinavelTableData =
  (creditState: CreditStateValue): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = tables.begin();
    const customerId = selectUserCustomerId(getState());
    dispatch(tableDataInProgress());
    try {
      const token = await dispatch(getToken());
      const credits = await getCreditInformationByState(customerId, creditState, token);
      const data = toCreditTable(creditState, credits);
      if (isAwaited()) dispatch(tableDataSuccess({ type: creditState, data }));
    } catch {
      if (!isAwaited()) return;
      showToastError(SUMMARY_FAILURE);
      dispatch(tableDataFailed());
    }
  };

export const getUserCreditsInformation =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const isSameSession = watchSession();
    const customerId = selectUserCustomerId(getState());
    dispatch(updateUserCreditsInfoInProgress());
    try {
      const { creditos } = await getUserCredits(customerId, await dispatch(getToken()));
      if (!creditos) throw new Error('No credits in the answer');
      if (isSameSession()) dispatch(updateUserCreditsInfoSuccess(mostLateFirst(creditos)));
    } catch {
      if (isSameSession()) dispatch(updateUserCreditsInfoFailure());
    }
  };

const mostLateFirst = ({ estado, totalRegistros, data = [] }: FinavelCredits): FinavelCredits => ({
  estado,
  totalRegistros,
  data: [...data].sort((a, b) => Number(b.periodos?.atraso ?? 0) - Number(a.periodos?.atraso ?? 0)),
});

/** The member promises to pay these amounts, and learns with what. */
export const createPaymentReferenceThunk =
  (lines: CreditPaymentLine[], paymentTotal: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const customerId = selectUserCustomerId(getState());
    dispatch(createCreditPaymentReferenceInProgress());
    try {
      const token = await dispatch(getToken());
      const promise = await createCreditPaymentReference(customerId, lines, token);
      if (!promise) throw new Error('The promise was not taken');
      const paymentReference = await getPaymentReference(customerId, token);
      if (!isSameSession()) return;
      dispatch(createCreditPaymentReferenceSuccess({ paymentReference, paymentTotal }));
    } catch {
      if (isSameSession()) dispatch(createCreditPaymentReferenceFailure());
    }
  };
