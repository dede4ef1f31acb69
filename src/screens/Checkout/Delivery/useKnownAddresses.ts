import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getPostalCodeDataForShippingAddresses } from '@/state/shippingAddresses/shippingAddressesOperations';
import { selectProfileShippingAddressesStatus } from '@/state/shippingAddresses/shippingAddressesSelectors';
import type { AppDispatch } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { selectContactsStatus } from '@/state/user/userSelectors';

/**
 * Brings the addresses to which an order can go: her own and, once she wants to send it to one of
 * them, those of her clients. Answers how far the latter, or else the former, have come.
 */
export const useKnownAddresses = (isForClient: boolean) => {
  const dispatch = useDispatch<AppDispatch>();
  const ownStatus = useSelector(selectProfileShippingAddressesStatus);
  const clientsStatus = useSelector(selectContactsStatus);
  const loadOwn = () => void dispatch(getPostalCodeDataForShippingAddresses());
  const loadClients = () => void dispatch(getContactsThunk());

  const load = useEffectEvent(isForClient ? loadClients : loadOwn);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each kind is brought when it is wanted
  useEffect(() => load(), [isForClient]);

  return isForClient
    ? { status: clientsStatus, retry: loadClients }
    : { status: ownStatus, retry: loadOwn };
};
