import {
  getSizebayProductById,
  getSizebayRecommendationOnPage,
  getSizebaySID,
} from '@/services/fitAdviceService';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { setSizebaySessionId } from '@/state/user/userSlice';
import { watchSession } from '@/utils/lateAnswers';
import { getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import { forProduct } from './forProduct';
import { setSizebayProductInfo, setSizebayRecommendation } from './productSlice';

const productRequests = forProduct();
const recommendationRequests = forProduct();

const getNewSizebaySID = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isSameSession = watchSession();
  try {
    const sessionId = await getSizebaySID();
    if (sessionId && isSameSession()) dispatch(setSizebaySessionId(sessionId));
  } catch {
    console.error('No se pudo obtener el Sizebay Sesion Id');
  }
};

/** One session serves every product and outlives the app: it is kept on the device, or begun anew. */
export const keepFitSession =
  (sessionId: string | null): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const key = STORAGE_IDENTIFIERS.SIZEBAY_SESSION_ID;
    if (sessionId) return void storeRecord(key, sessionId);
    const isSameSession = watchSession();
    const stored = await getRecord<string>(key);
    if (!isSameSession()) return;
    if (stored) dispatch(setSizebaySessionId(stored));
    else await dispatch(getNewSizebaySID());
  };

// Products that the service doesn't know just have no fitting room: nobody is told.

export const getSizebayProductInfo =
  (query: string): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    dispatch(
      load(productRequests(getState), {
        read: () => getSizebayProductById(query),
        done: setSizebayProductInfo,
        fail: (error) => console.error('Producto no registrado en Sizebay', error),
      }),
    );

export const getSizebayRecommendation =
  (query: string): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    dispatch(
      load(recommendationRequests(getState), {
        read: () => getSizebayRecommendationOnPage(query),
        done: setSizebayRecommendation,
        fail: (error) => console.error('No tenemos recomendaciones para este producto', error),
      }),
    );
