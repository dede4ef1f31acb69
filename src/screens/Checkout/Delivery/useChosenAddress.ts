import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { CustomerAddress } from '@/domain/customer';
import {
  type AddressEstimate,
  getAddressFieldsValidation,
  getShippingAddress,
  INVALID_ESTIMATION,
  isEstimated,
} from '@/domain/deliveryAddresses';
import { selectCheckoutChoices } from '@/state/checkoutChoices/checkoutChoicesSelectors';
import { choseInCheckout } from '@/state/checkoutChoices/checkoutChoicesSlice';
import { selectEstimatesForAddresses } from '@/state/checkoutStores/checkoutStoresSelectors';
import { selectContactAddresses, selectUserAddresses } from '@/state/user/userSelectors';
import { showToast } from '@/utils/toast';

export interface AddressOption {
  address: CustomerAddress;
  /** Absent until it has been asked for. */
  estimate?: AddressEstimate;
  /** Why no order can go there. */
  problems: string[];
  /** An order gets there. */
  isUsable: boolean;
}

/**
 * Where an order can go, and the place that it goes to: her default address until she chooses another.
 * Which of her clients it is for she says herself, unless there is only one. `isLoaded`: these are all
 * that there are.
 */
export const useChosenAddress = (isForClient: boolean, isLoaded: boolean) => {
  const dispatch = useDispatch();
  const { ownAddressId, clientAddressId } = useSelector(selectCheckoutChoices);
  const chosenId = isForClient ? clientAddressId : ownAddressId;
  const addresses = useSelector(isForClient ? selectContactAddresses : selectUserAddresses);
  const estimates = useSelector(selectEstimatesForAddresses);
  const options = addresses.map((address): AddressOption => {
    const estimate = estimates[address.postcode];
    const problems = findProblems(address, isForClient, estimate);
    return { address, estimate, problems, isUsable: isEstimated(estimate) && !problems.length };
  });
  const choose = (id?: CustomerAddress['id']) =>
    dispatch(choseInCheckout(isForClient ? { clientAddressId: id } : { ownAddressId: id }));

  const hers = options.find(({ address }) => address.id === chosenId);
  const isGone = isLoaded && chosenId !== undefined && !hers;
  const forget = useEffectEvent(() => {
    choose(undefined);
    showToast({ type: 'info', text1: GONE, isLong: true });
  });
  useEffect(() => {
    if (isGone) forget();
  }, [isGone]);

  const usual = isForClient
    ? addresses.length === 1 && addresses[0]
    : getShippingAddress(addresses);
  const chosen = hers ?? options.find(({ address }) => address === usual);
  return { options, chosen, choose };
};

const GONE = 'La dirección que elegiste ya no existe. Revisa a dónde va tu pedido.';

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
