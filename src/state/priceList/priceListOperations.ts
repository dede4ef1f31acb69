import { getPriceLists } from '@/services/priceListService';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import { Status } from '@/utils/status';
import { priceListFailed, priceListLoading, priceListSuccess } from './priceListSlice';

const requests = latest();

export const getPricingList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isLatest = requests.begin();
  // The screen clears the state when it closes.
  const isAwaited = () => isLatest() && getState().priceList.status === Status.LOADING;
  dispatch(priceListLoading());
  try {
    const priceLists = await getPriceLists();
    const stores = Object.keys(priceLists).map((name) => ({ name, id: name }));
    if (isAwaited()) dispatch(priceListSuccess({ stores, priceLists }));
  } catch {
    if (isAwaited()) dispatch(priceListFailed());
  }
};
