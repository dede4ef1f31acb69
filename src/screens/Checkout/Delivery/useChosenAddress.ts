import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { CustomerAddress } from '@/domain/customer';
import {
  type AddressEstimate,
  getAddressFieldsValidation,
  INVALID_ESTIMATION,
} from '@/domain/deliveryAddresses';
import { DELIVERY_TYPE } from '@/domain/deliveryMethods';
import {
  selectEstimatesForAddresses,
  selectEstimatesForContactAddresses,
  selectZipCodeDataForAddresses,
} from '@/state/checkoutStores/checkoutStoresSelectors';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';

export interface AddressOption {
  address: CustomerAddress;
  estimate: AddressEstimate;
  /** Nobody has said yet where it lies, and whether an order gets there. */
  isPending: boolean;
  /** The second question got no answer. */
  isUnknown: boolean;
  /** Why no order can go there. */
  problems: string[];
}

/** Where an order can go, and the place that it goes to: the first until she chooses another. */
export const useChosenAddress = (type: DELIVERY_TYPE) => {
  const [chosenId, choose] = useState<CustomerAddress['id']>();
  const own = useSelector(selectUserAddresses);
  const ownEstimates = useSelector(selectEstimatesForAddresses);
  const clients = useSelector(selectContactAddresses);
  const clientEstimates = useSelector(selectEstimatesForContactAddresses);
  const isForClient = type === DELIVERY_TYPE.CONTACT_ADDRESS;
  const addresses = isForClient ? clients : own;
  const estimates = isForClient ? clientEstimates : ownEstimates;
  const places = useSelector(selectZipCodeDataForAddresses);
  const placesNeeded = own.length + (isForClient ? clients.length : 0);
  const isPending = estimates.length !== addresses.length || places.length < placesNeeded;

  const options = addresses.map((address, index): AddressOption => {
    const checks = getAddressFieldsValidation(index, address, isForClient, estimates, estimates);
    const estimate = estimates[index];
    const isUnknown = estimate !== undefined && estimate.minimumDays === undefined;
    const problems = Object.entries(checks).flatMap(([field, { valid, name }]) => {
      if (valid) return [];
      if (field !== INVALID_ESTIMATION) return `${name} inválido. Corrígelo para continuar`;
      if (isPending) return [];
      return isUnknown ? NOT_ANSWERED : NOT_SERVED;
    });
    return { address, estimate, isPending, isUnknown, problems };
  });
  const chosen = options.find(({ address }) => address.id === chosenId) ?? options[0];
  return { options, chosen, choose };
};

const NOT_ANSWERED = 'No pudimos consultar si tenemos envíos a este código postal';
const NOT_SERVED = 'Desafortunadamente, no tenemos envíos a este código postal por ahora';
