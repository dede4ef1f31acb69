import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { CustomerAddress } from '@/domain/customer';
import {
  type AddressEstimate,
  getAddressFieldsValidation,
  INVALID_ESTIMATION,
  isEstimated,
} from '@/domain/deliveryAddresses';
import { selectEstimatesForAddresses } from '@/state/checkoutStores/checkoutStoresSelectors';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';

export interface AddressOption {
  address: CustomerAddress;
  /** Absent until it has been asked for. */
  estimate?: AddressEstimate;
  /** Why no order can go there. */
  problems: string[];
  /** An order gets there. */
  isUsable: boolean;
}

/** Where an order can go, and the place that it goes to: the first until she chooses another. */
export const useChosenAddress = (isForClient: boolean) => {
  const [chosenId, choose] = useState<CustomerAddress['id']>();
  const addresses = useSelector(isForClient ? selectContactAddresses : selectUserAddresses);
  const estimates = useSelector(selectEstimatesForAddresses);
  const options = addresses.map((address): AddressOption => {
    const estimate = estimates[address.postcode];
    const problems = findProblems(address, isForClient, estimate);
    return { address, estimate, problems, isUsable: isEstimated(estimate) && !problems.length };
  });
  const chosen = options.find(({ address }) => address.id === chosenId) ?? options[0];
  return { options, chosen, choose };
};

const findProblems = (
  address: CustomerAddress,
  isForClient: boolean,
  estimate?: AddressEstimate,
): string[] => {
  const checks = getAddressFieldsValidation(0, address, isForClient, [estimate], [estimate]);
  return Object.entries(checks).flatMap(([field, { valid, name }]) => {
    if (valid) return [];
    if (field !== INVALID_ESTIMATION) return `${name} inválido. Corrígelo para continuar`;
    if (estimate === undefined) return [];
    return isEstimated(estimate) ? NOT_SERVED : NOT_ANSWERED;
  });
};

const NOT_ANSWERED = 'No pudimos consultar si tenemos envíos a este código postal';
const NOT_SERVED = 'Desafortunadamente, no tenemos envíos a este código postal por ahora';
