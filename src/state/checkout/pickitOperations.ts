import { getPickitBudget, getPickitEstimate } from '@/services/pickupPointService';
import { getPickitInfoForCurrentCart, selectCart } from '@/state/cart/cartSelectors';
import { getPickitDataSuccess, getPickitPointBudgetSuccess } from '@/state/cart/cartSlice';
import type { AppThunk } from '@/state/store';
import { CrashReporter } from '@/utils/crashReporter';
import { getEstimateForPickitPoint } from './checkoutStoresOperations';
import { latestOfVisit } from './visitWatch';

const estimates = latestOfVisit();

/** Asks where a pickup point for this bag can be chosen. */
export const getPickitEsimateForCart =
  (): AppThunk<Promise<false | undefined>> => async (dispatch, getState) => {
    const { id } = selectCart(getState());
    const isAwaited = estimates.begin();
    try {
      const estimate = await getPickitEstimate(selectCart(getState()), getState().user);
      if (isAwaited() && selectCart(getState()).id === id) dispatch(getPickitDataSuccess(estimate));
      return undefined;
    } catch (error) {
      CrashReporter.recordError('getPickitEsimateForCart', error);
      return false;
    }
  };

/** Asks which point was chosen, and when an order gets there. */
export const getPickitBudgetForPoint =
  (): AppThunk<Promise<false | undefined>> => async (dispatch, getState) => {
    const { uuid } = getPickitInfoForCurrentCart(getState());
    try {
      const point = await getPickitBudget(uuid);
      if (getPickitInfoForCurrentCart(getState()).uuid !== uuid) return undefined;
      dispatch(getPickitPointBudgetSuccess(point));
      void dispatch(getEstimateForPickitPoint());
      return undefined;
    } catch (error) {
      CrashReporter.recordError('getPickitBudgetForPoint', error);
      return false;
    }
  };
