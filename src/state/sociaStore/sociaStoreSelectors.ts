import { createSelector } from '@reduxjs/toolkit';
import type { CustomCartItem } from '@/domain/clientOrders';
import type { RootState } from '@/state/store';
import { Status } from '@/utils/status';

export const selectSociaStoreData = ({ sociaStore }: RootState) => sociaStore.sociaStoreData;
export const selectSociaStoreId = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreData?.store_id;
export const selectSociaCreationLoading = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreCreation === Status.LOADING;
export const selectUnopenedStore = ({ sociaStore }: RootState) => sociaStore.unopenedStore;
export const selectSociaStoreDataStatus = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreDataStatus;
export const selectSociaStoreDataLoading = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreDataStatus === Status.LOADING;
/** It isn't read yet, or couldn't be: she may have one, or none. */
export const selectIsSociaStoreUnknown = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreDataStatus !== Status.SUCCESS && !sociaStore.sociaStoreData;
export const selectSociaStoreUpdateLoading = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreUpdate === Status.LOADING;
export const selectUpdateSociaStoreDataStatus = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreUpdate;

export const selectHasPendingOrdersItems = ({ sociaStore }: RootState) =>
  sociaStore.hasPendingOrdersItems;
export const selectSociaStoreOrders = ({ sociaStore }: RootState) => sociaStore.orders;
export const selectSociaStoreMoreOrdersLoading = ({ sociaStore }: RootState) =>
  sociaStore.moreOrdersStatus === Status.LOADING;
export const selectSociaStoreMoreOrdersFailed = ({ sociaStore }: RootState) =>
  sociaStore.moreOrdersStatus === Status.FAILED;
/** The number of the last page; pages count from 0. */
export const selectSociaStoreOrdersPages = ({ sociaStore }: RootState) =>
  sociaStore.ordersTotalPages;

/** The open order, once it has been read. */
export const selectOrderDetails = ({ sociaStore }: RootState) => sociaStore.orderDetails;

export const selectSociaOrderDetailsStatus = (state: RootState) =>
  selectOrderDetails(state)?.status;
export const selectSociaStoreOrderDetailsLoading = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreOrderDetailsLoading === Status.LOADING;
export const selectSociaStoreOrderContact = ({ sociaStore }: RootState) =>
  sociaStore.orderDetailsContact;
export const selectSociaStoreOrderContactStatus = ({ sociaStore }: RootState) =>
  sociaStore.sociaStoreOrderContactLoading;

/** The open order's products by whether they are bought; the canceled ones are gone. */
export const selectSociaStoreOrderDetailItems = createSelector([selectOrderDetails], (order) => {
  const itemsThatAre = (status: CustomCartItem['status']) =>
    order?.cart_items.filter((item) => item.status === status) ?? [];
  return {
    pendingItems: itemsThatAre('pending'),
    purchasedItems: itemsThatAre('purchased'),
    payments: order?.selected_payment_option?.payment_detail?.payments,
  };
});

export const selectSociaStoreNewCart = createSelector(
  [({ sociaStore }: RootState) => sociaStore.newOrder],
  ({ cart, loading }) => ({ cart, loading, isLoading: loading === Status.LOADING }),
);

export const selectLastPlacedOrder = ({ sociaStore }: RootState) => sociaStore.lastPlacedOrder;

/** What her clients' prices follow, besides the products' own: it changes with her margins and her store. */
export const selectSellingTerms = ({ user }: RootState): string =>
  JSON.stringify([user.selectedStore, user.earningsMargin]);
