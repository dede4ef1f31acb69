import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { ORDERS_PER_PAGE, type OrderListOptions } from '@/services/clientOrdersService';
import {
  fetchSociaStoreMoreOrders,
  fetchSociaStoreOrders,
  refreshSociaStoreOrders,
} from '@/state/sociaStore/clientOrderOperations';
import {
  selectLastPlacedOrder,
  selectSociaOrderDetailsStatus,
  selectSociaStoreMoreOrdersFailed,
  selectSociaStoreMoreOrdersLoading,
  selectSociaStoreOrders,
  selectSociaStoreOrdersPages,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch, RootState } from '@/state/store';
import { Status } from '@/utils/status';
import { useAppReturn } from '@/utils/useAppReturn';
import { useLatest } from '@/utils/useLatest';

/** They are longer than any screen: a list that can't be scrolled may never ask for more. */
const FIRST_ROWS = 5;

/** The orders that match, page by page as she scrolls down. */
export const useClientOrders = (filter: OrderListOptions['filter'], search: string) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const found = useSelector(selectSociaStoreOrders);
  const openOrderStatus = useSelector(selectSociaOrderDetailsStatus);
  const lastPlaced = useSelector(selectLastPlacedOrder);
  const [status, setStatus] = useState(Status.LOADING);
  const hasMoreFailed = useSelector(selectSociaStoreMoreOrdersFailed);
  /** Of which search the rows are that the store holds. */
  const [shown, setShown] = useState<string>();
  /** The last page that was read, and how many orders were listed then. */
  const read = useRef({ page: 0, count: 0 });
  const loads = useLatest();
  const wanted = `${filter}/${search}`;

  const load = async () => {
    const isLatest = loads.begin();
    setStatus(Status.LOADING);
    // Nothing can follow a first page that is still to come.
    read.current = { page: Number.POSITIVE_INFINITY, count: 0 };
    const outcome = await dispatch(fetchSociaStoreOrders({ filter, search }));
    if (!isLatest()) return;
    read.current = { page: 0, count: countListed() };
    if (outcome.how === 'done') {
      setShown(wanted);
      if (isShort()) await loadMore();
    }
    if (isLatest()) setStatus(outcome.how === 'done' ? Status.SUCCESS : Status.FAILED);
  };

  /** One that has just been bought is no longer among those to buy. */
  const countListed = () =>
    selectSociaStoreOrders(getState()).filter((order) => !filter || order.status === filter).length;
  const isShort = () => countListed() < FIRST_ROWS;

  /**
   * Every order that has left the list since moved the later ones up, also to pages before. It is counted
   * from the top: orders that were never sent have filled those pages, too.
   */
  const findNextPage = () => {
    const { page, count } = read.current;
    const listed = countListed();
    return listed < count ? Math.floor(listed / ORDERS_PER_PAGE) : page + 1;
  };

  /** Orders that were begun and never sent take up room on a page; it may bring little to show. */
  const loadMore = async () => {
    if (selectSociaStoreMoreOrdersLoading(getState())) return;
    for (;;) {
      const page = findNextPage();
      if (page > selectSociaStoreOrdersPages(getState())) return;
      const before = countListed();
      const { how } = await dispatch(fetchSociaStoreMoreOrders({ filter, search }, page));
      if (how !== 'done') return;
      read.current = { page, count: countListed() };
      if (read.current.count > before && !isShort()) return;
    }
  };

  const loadAnew = useEffectEvent(() => void load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each search has a list of its own
  useEffect(loadAnew, [filter, search]);

  const refresh = () => {
    if (shown === wanted) void dispatch(refreshSociaStoreOrders({ filter, search }));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: opening an order, what she does there, and registering one may find the list changed
  useEffect(refresh, [openOrderStatus, lastPlaced]);
  // Her clients order while she is away.
  useAppReturn(refresh);

  const isShown = shown === wanted;
  const continueList = async () => {
    if (isShown) await loadMore();
  };
  return {
    orders: isShown ? found : [],
    status,
    hasMoreFailed,
    load,
    loadMore: continueList,
    /** A page that has failed is hers to ask for again. */
    followEnd: () => {
      if (!selectSociaStoreMoreOrdersFailed(getState())) void continueList();
    },
  };
};
