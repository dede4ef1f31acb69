import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ShippingAddressCard } from '@/components/ShippingAddressCard/ShippingAddressCard';
import { getPostalCodeDataForShippingAddresses } from '@/state/shippingAddresses/shippingAddressesOperations';
import { selectProfileShippingAddressesStatus } from '@/state/shippingAddresses/shippingAddressesSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserAddresses, selectUserIsSocia } from '@/state/user/userSelectors';
import { AddressPage } from './AddressPage';
import { ShippingAddressFormModal } from './ShippingAddressFormModal';

/** Where she receives what she buys. */
export const MyAddresses = () => {
  const dispatch = useDispatch<AppDispatch>();
  const load = () => void dispatch(getPostalCodeDataForShippingAddresses());
  return (
    <AddressPage
      title={useSelector(selectUserIsSocia) ? 'Mis direcciones de envío' : undefined}
      status={useSelector(selectProfileShippingAddressesStatus)}
      addresses={useSelector(selectUserAddresses)}
      load={load}
      failure="No pudimos cargar tus direcciones"
      onRefresh={load}
      Sheet={ShippingAddressFormModal}
    >
      {(addresses, edit) => (
        <View>
          {addresses.map((address, index) => (
            <ShippingAddressCard
              key={address.id}
              address={address}
              isLastItem={index === addresses.length - 1}
              editAddress={() => edit(address)}
            />
          ))}
        </View>
      )}
    </AddressPage>
  );
};

// The last line can be scrolled out from under the button that floats over every screen.
