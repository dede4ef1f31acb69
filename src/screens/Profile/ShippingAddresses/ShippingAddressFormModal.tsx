import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { toAddressValues } from '@/components/AddressForm/toAddressValues';
import { AddressFormModal, OWN_ADDRESS } from '@/components/AddressFormModal/AddressFormModal';
import type { AddressSheetProps } from '@/components/AddressSheet/AddressSheet';
import { Button } from '@/components/kit/Button/Button';
import { FormCheckbox } from '@/components/kit/FormCheckbox/FormCheckbox';
import { type AddressValues, createAddressRequest } from '@/domain/addresses';
import type { CustomerAddress } from '@/domain/customer';
import { getFormAddressFromCustomerAddress } from '@/domain/deliveryAddresses';
import { selectAddressState } from '@/state/address/addressSelectors';
import {
  addNewUserAddress,
  deleteUserAddress,
  editUserAddress,
} from '@/state/shippingAddresses/shippingAddressesOperations';
import type { AppDispatch, RootState } from '@/state/store';
import { askToGoOn } from '@/utils/questions';
import { useLatest } from '@/utils/useLatest';

/** One of her addresses, and what it is for. The sheet closes once the change is made. */
export const ShippingAddressFormModal = ({ isVisible, address, onClose }: AddressSheetProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();

  const save = async (values: AddressValues) => {
    const request = createAddressRequest(values, selectAddressState(getState()));
    const { how } = await dispatch(
      address ? editUserAddress(request, address.id) : addNewUserAddress(request),
    );
    return how === 'done';
  };

  return (
    <AddressFormModal
      isVisible={isVisible}
      handleClose={onClose}
      title={address ? 'Editar dirección' : 'Añadir nueva dirección'}
      formButtonLabel={address ? 'Guardar' : 'Guardar nueva dirección'}
      formData={
        address && {
          ...toAddressValues(getFormAddressFromCustomerAddress(address)),
          setDefaultAddress: address.default_shipping === true,
          setBillingAddress: address.default_billing === true,
        }
      }
      keptFor={address ? undefined : OWN_ADDRESS}
      onSubmit={save}
      below={
        <>
          <FormCheckbox name="setDefaultAddress" testID="defaultAddress">
            Utilice como mi dirección de envío por defecto
          </FormCheckbox>
          <FormCheckbox name="setBillingAddress" testID="billingAddress">
            Utilice como mi dirección de facturación
          </FormCheckbox>
          {address && <DeleteButton address={address} onDelete={onClose} />}
        </>
      }
    />
  );
};

const DeleteButton = ({
  address,
  onDelete,
}: {
  address: CustomerAddress;
  onDelete: () => void;
}) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isDeleting, setDeleting] = useState(false);
  const deletions = useLatest();
  const remove = async () => {
    const isSure = await askToGoOn({
      title: '¿Eliminar esta dirección?',
      message: 'Ya no podrás elegirla para tus pedidos.',
      no: 'Cancelar',
      yes: 'Eliminar',
    });
    if (!isSure) return;
    setDeleting(true);
    const isHere = deletions.begin();
    const { how } = await dispatch(deleteUserAddress(address.id));
    setDeleting(false);
    if (how === 'done' && isHere()) onDelete();
  };
  return (
    <Button
      appearance="filled-inv"
      size="large"
      testID="deleteFormButtonID"
      isLoading={isDeleting}
      onPress={() => void remove()}
    >
      Eliminar dirección
    </Button>
  );
};
