import { getPriceLists } from '@/services/priceListService';
import { load } from '@/state/operations';
import type { AppThunk } from '@/state/store';
import { latest } from '@/utils/lateAnswers';
import {
  priceListClear,
  priceListFailed,
  priceListLoading,
  priceListSuccess,
} from './priceListSlice';

const requests = latest();

export const getPricingList = () =>
  load(requests, {
    begin: priceListLoading,
    read: getPriceLists,
    done: (priceLists) =>
      priceListSuccess({
        stores: Object.keys(priceLists).map((name) => ({ name, id: name })),
        priceLists,
      }),
    fail: priceListFailed,
  });

/** The screen closes: what is still on its way comes too late. */
export const leavePriceList = (): AppThunk => (dispatch) => {
  requests.cancel();
  dispatch(priceListClear());
};
