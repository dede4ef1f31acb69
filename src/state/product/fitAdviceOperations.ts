import { getSizebayProductById, getSizebayRecommendationOnPage } from '@/services/fitAdviceService';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { beginForProduct } from './beginForProduct';
import { setSizebayProductInfo, setSizebayRecommendation } from './productSlice';

const productRequests = latest();
const recommendationRequests = latest();

// Products that the service doesn't know just have no fitting room: nobody is told.

export const getSizebayProductInfo =
  (query: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = beginForProduct(productRequests, getState);
    try {
      const product = await getSizebayProductById(query);
      if (isAwaited()) dispatch(setSizebayProductInfo(product));
    } catch (error) {
      console.error('Producto no registrado en Sizebay', error);
    }
  };

export const getSizebayRecommendation =
  (query: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAwaited = beginForProduct(recommendationRequests, getState);
    try {
      const recommendation = await getSizebayRecommendationOnPage(query);
      if (isAwaited()) dispatch(setSizebayRecommendation(recommendation));
    } catch (error) {
      console.error('No tenemos recomendaciones para este producto', error);
    }
  };
