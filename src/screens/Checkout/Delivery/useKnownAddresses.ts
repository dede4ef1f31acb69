import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  getEstimatesForAddresses,
  getPostalCodeDataForAddresses,
} from '@/state/checkoutStores/checkoutStoresOperations';
import { checkoutStoresRemoveAddressesEstimates } from '@/state/checkoutStores/checkoutStoresSlice';
import { getPostalCodeDataForShippingAddresses } from '@/state/shippingAddresses/shippingAddressesOperations';
import type { AppDispatch, RootState } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import {
  selectContactAddresses,
  selectUserAddresses,
  selectUserIsSocia,
} from '@/state/user/userSelectors';

/** Brings the addresses to which an order can go, and whether and how fast one gets there. */
export const useKnownAddresses = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(selectUserIsSocia);
  const places = useSelector(listPlaces);

  useEffect(() => {
    void dispatch(getPostalCodeDataForShippingAddresses());
    if (isMember) void dispatch(getContactsThunk());
  }, [dispatch, isMember]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was known belongs to other places
  useEffect(() => {
    dispatch(checkoutStoresRemoveAddressesEstimates());
    void dispatch(getEstimatesForAddresses());
    void dispatch(getPostalCodeDataForAddresses());
  }, [dispatch, places]);
};

const listPlaces = (state: RootState): string =>
  [...selectUserAddresses(state), ...selectContactAddresses(state)]
    .map(({ id, postcode }) => `${id}:${postcode}`)
    .join();
