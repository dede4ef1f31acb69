import type { PriceLists } from '@/services/priceListService';
import { Status } from '@/utils/status';

export interface PriceListState {
  /** The stores that have lists, as a picker takes them. */
  stores: { name: string; id: string }[];
  priceLists: PriceLists;
  status: Status;
}

export const priceListInitialState: PriceListState = {
  stores: [],
  priceLists: {},
  status: Status.IDLE,
};
