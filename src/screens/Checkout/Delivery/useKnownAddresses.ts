import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { CustomerAddress } from '@/domain/customer';
import {
  getEstimatesForContactAddresses,
  getEstimatesForOwnAddresses,
  getPostalCodeDataForAddresses,
} from '@/state/checkoutStores/checkoutStoresOperations';
import { checkoutStoresRemoveAddressesEstimates } from '@/state/checkoutStores/checkoutStoresSlice';
import { getPostalCodeDataForShippingAddresses } from '@/state/shippingAddresses/shippingAddressesOperations';
import type { AppDispatch } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import {
  selectContactAddresses,
  selectUserAddresses,
  selectUserIsSocia,
} from '@/state/user/userSelectors';

/**
 * Brings the addresses to which an order can go, and whether and how fast one gets there. Her own
 * don't wait for those of her clients.
 */
export const useKnownAddresses = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  const isMember = useSelector(selectUserIsSocia);
  const own = listPlaces(useSelector(selectUserAddresses));
  const clients = listPlaces(useSelector(selectContactAddresses));

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was known belongs to other places
  useEffect(() => {
    dispatch(checkoutStoresRemoveAddressesEstimates());
    void dispatch(getEstimatesForOwnAddresses());
  }, [dispatch, own]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same for her clients
  useEffect(() => void dispatch(getEstimatesForContactAddresses()), [dispatch, clients]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: all places are told together
  useEffect(() => void dispatch(getPostalCodeDataForAddresses()), [dispatch, own, clients]);

  useEffect(() => {
    void dispatch(getPostalCodeDataForShippingAddresses());
    if (isMember) void dispatch(getContactsThunk());
  }, [dispatch, isMember]);
};

const listPlaces = (addresses: CustomerAddress[]): string =>
  addresses.map(({ id, postcode }) => `${id}:${postcode}`).join();
