import type { ReactNode } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { toAddressValues } from '@/components/AddressForm/toAddressValues';
import { AddressFormModal, OWN_ADDRESS } from '@/components/AddressFormModal/AddressFormModal';
import { type AddressValues, createAddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import { selectAddressState } from '@/state/address/addressSelectors';
import {
  addNewUserAddressCheckout,
  editUserAddressCheckout,
} from '@/state/checkout/checkoutAddressOperations';
import type { AppDispatch, RootState } from '@/state/store';

export interface AddressSheetProps {
  /** What the sheet says that it does. */
  title?: string;
  formButtonLabel?: string;
  isVisible: boolean;
  /** The one to change; without it, a new one is added. */
  address?: CustomerAddress;
  /** Nothing is sent there, so she may live where nobody delivers. */
  isOnlyNamed?: boolean;
  /** Once it is saved. */
  onSave?: () => void;
  onClose: () => void;
  /** Above the fields. */
  children?: ReactNode;
}

/** One of her own addresses. What she typed stays until it is saved. */
export const AddressSheet = ({
  isVisible,
  address,
  title = address ? 'Editar dirección' : 'Añadir nueva dirección',
  formButtonLabel,
  isOnlyNamed = false,
  onSave,
  onClose,
  children,
}: AddressSheetProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();

  const save = async (values: AddressValues) => {
    const request = {
      ...createAddressRequest(values, selectAddressState(getState())),
      ...(address && {
        default_shipping: address.default_shipping === true,
        default_billing: address.default_billing === true,
      }),
    };
    const operation = address
      ? editUserAddressCheckout(request, address.id)
      : addNewUserAddressCheckout(request);
    const { how } = await dispatch(operation);
    return how === 'done';
  };

  return (
    <AddressFormModal
      isVisible={isVisible}
      handleClose={onClose}
      title={title}
      formButtonLabel={formButtonLabel}
      formData={address && toAddressValues(getFormAddressFromCustomerAddress(address))}
      mustValidateZipCodeCoverage={!isOnlyNamed}
      keptFor={address ? undefined : OWN_ADDRESS}
      onSubmit={save}
      onSave={onSave}
    >
      {children}
    </AddressFormModal>
  );
};
