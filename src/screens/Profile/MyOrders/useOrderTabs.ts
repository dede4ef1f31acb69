import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { remoteConfigs } from '@/config/remoteConfig';
import {
  fetchMyApartadosOrders,
  fetchMyDeliveryOrders,
  fetchMyPickitOrders,
  fetchMyPickupOrders,
} from '@/state/myOrdersData/myOrdersDataOperations';
import {
  selectMyApartadosOrders,
  selectMyApartadosOrdersStatus,
  selectMyDeliveryOrders,
  selectMyDeliveryOrdersStatus,
  selectMyPickitOrders,
  selectMyPickitOrdersStatus,
  selectMyPickupOrders,
  selectMyPickupOrdersStatus,
} from '@/state/myOrdersData/myOrdersDataSelectors';
import type { AppDispatch } from '@/state/store';
import { Status } from '@/utils/status';
import { useAppReturn } from '@/utils/useAppReturn';
import type { OrderDateFilter } from './OrderFiltersModal';

const fetches = [
  fetchMyDeliveryOrders,
  fetchMyPickupOrders,
  fetchMyApartadosOrders,
  fetchMyPickitOrders,
];

/** Her orders by the way in which they are handed over, each kind with its pages. */
export const useOrderTabs = (filter: OrderDateFilter) => {
  const dispatch = useDispatch<AppDispatch>();
  const [hasPickupPoints] = useState(() => Boolean(remoteConfigs.pickitFlag()?.app));
  const [pages, setPages] = useState([1, 1, 1, 1]);
  const [loadedFilter, setLoadedFilter] = useState(filter);
  if (loadedFilter !== filter) {
    setLoadedFilter(filter);
    setPages([1, 1, 1, 1]);
  }

  useEffect(() => {
    for (const fetch of fetches.slice(0, hasPickupPoints ? 4 : 3)) void dispatch(fetch(filter));
  }, [dispatch, filter, hasPickupPoints]);

  const tabs = [
    {
      key: 'delivery',
      kind: 'delivery',
      title: 'Envíos a domicilio',
      testID: 'deliveryTestID',
      data: useSelector(selectMyDeliveryOrders),
      status: useSelector(selectMyDeliveryOrdersStatus),
    },
    {
      key: 'pickup',
      kind: 'pickup',
      title: 'Entregas en tienda',
      testID: 'pickupTestID',
      data: useSelector(selectMyPickupOrders),
      status: useSelector(selectMyPickupOrdersStatus),
    },
    {
      key: 'apartados',
      kind: 'apartado',
      title: 'Apartados',
      testID: 'apartadosTestID',
      data: useSelector(selectMyApartadosOrders),
      status: useSelector(selectMyApartadosOrdersStatus),
    },
    {
      key: 'pickit',
      kind: 'pickit',
      title: remoteConfigs.pickitServiceName()?.plural ?? '',
      testID: 'pickitTestID',
      data: useSelector(selectMyPickitOrders),
      status: useSelector(selectMyPickitOrdersStatus),
    },
  ].slice(0, hasPickupPoints ? 4 : 3);

  // A till may have taken her payment meanwhile, or a store laid out her order.
  useAppReturn(() => {
    fetches.slice(0, tabs.length).forEach((fetch, tab) => {
      if (tabs[tab]?.status !== Status.LOADING) void dispatch(fetch(filter, pages[tab], true));
    });
  });

  const setPage = (tab: number, page: number) =>
    setPages((former) => former.map((each, index) => (index === tab ? page : each)));

  /** The number under the list is always that of the page that it shows, or is about to show. */
  const showPage = async (tab: number, page: number) => {
    const former = pages[tab] ?? 1;
    setPage(tab, page);
    const outcome = await dispatch((fetches[tab] ?? fetchMyDeliveryOrders)(filter, page));
    if (outcome.how === 'failed') setPage(tab, former);
  };

  /** Without a connection, none of them came. */
  const retry = () =>
    tabs.forEach(({ status }, tab) => {
      if (status === Status.FAILED) void showPage(tab, 1);
    });

  return { tabs, pages, showPage, retry };
};
