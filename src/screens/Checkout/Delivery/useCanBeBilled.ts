import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { CustomerAddress } from '@/domain/customer';
import { canBeCalled } from '@/domain/deliveryAddresses';
import { lookUpPostalCode } from '@/state/cache/cacheOperations';
import type { AppDispatch } from '@/state/store';

/** No order is taken from whom nobody can call, nor from a postal code that isn't one any more. */
export const useCanBeBilled = (address?: CustomerAddress): boolean => {
  const dispatch = useDispatch<AppDispatch>();
  const [unknown, setUnknown] = useState<string>();
  const postcode = address?.postcode;

  useEffect(() => {
    if (postcode === undefined) return;
    dispatch(lookUpPostalCode(postcode)).then(
      (place) => !place && setUnknown(postcode),
      // Where nobody answers, it may well be one.
      () => {},
    );
  }, [dispatch, postcode]);

  return address !== undefined && canBeCalled(address) && unknown !== postcode;
};
