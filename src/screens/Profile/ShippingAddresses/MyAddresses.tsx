import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button } from '@/components/kit/Button/Button';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { RowsSkeleton } from '@/components/kit/Skeleton/RowsSkeleton';
import { Text } from '@/components/kit/Text/Text';
import { ShippingAddressCard } from '@/components/ShippingAddressCard/ShippingAddressCard';
import type { CustomerAddress } from '@/domain/customer';
import { getPostalCodeDataForShippingAddresses } from '@/state/shippingAddresses/shippingAddressesOperations';
import { selectProfileShippingAddressesStatus } from '@/state/shippingAddresses/shippingAddressesSelectors';
import type { AppDispatch } from '@/state/store';
import { selectUserAddresses, selectUserIsSocia } from '@/state/user/userSelectors';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { useSheets } from '@/utils/useSheets';
import { ShippingAddressFormModal } from './ShippingAddressFormModal';

/** Where she receives what she buys. */
export const MyAddresses = () => {
  const dispatch = useDispatch<AppDispatch>();
  const status = useSelector(selectProfileShippingAddressesStatus);
  const addresses = useSelector(selectUserAddresses);
  const isMember = useSelector(selectUserIsSocia);
  const { sheet, showSheet, closeSheet } = useSheets<'add' | 'edit'>();
  const [edited, setEdited] = useState<CustomerAddress>();
  const load = () => void dispatch(getPostalCodeDataForShippingAddresses());
  useEffect(() => void dispatch(getPostalCodeDataForShippingAddresses()), [dispatch]);

  return (
    <Screen
      onRefresh={load}
      contentStyle={styles.end}
      footer={
        <Button
          size="large"
          testID="shippingAddressesAddAddressID"
          onPress={() => showSheet('add')}
        >
          Añadir una nueva dirección
        </Button>
      }
    >
      {isMember && (
        <Text category="t2" role="heading" style={styles.title}>
          Mis direcciones de envío
        </Text>
      )}
      <Loadable
        status={status}
        data={addresses}
        placeholder={<RowsSkeleton />}
        failure="No pudimos cargar tus direcciones"
        onRetry={load}
      >
        {(shown) => (
          <View>
            {shown.map((address, index) => (
              <ShippingAddressCard
                key={address.id}
                address={address}
                isLastItem={index === shown.length - 1}
                editAddress={() => {
                  setEdited(address);
                  showSheet('edit');
                }}
              />
            ))}
          </View>
        )}
      </Loadable>
      <ShippingAddressFormModal isVisible={sheet === 'add'} onClose={() => closeSheet('add')} />
      <ShippingAddressFormModal
        isVisible={sheet === 'edit'}
        address={edited}
        onClose={() => closeSheet('edit')}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  // The last line can be scrolled out from under the button that floats over every screen.
  end: { paddingBottom: FLOATING_HEIGHT },
});
