import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ClientAddressSheet } from '@/components/ClientAddressSheet/ClientAddressSheet';
import { Button } from '@/components/kit/Button/Button';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Screen } from '@/components/kit/Screen/Screen';
import { RowsSkeleton } from '@/components/kit/Skeleton/RowsSkeleton';
import { Text } from '@/components/kit/Text/Text';
import { ShippingAddressCard } from '@/components/ShippingAddressCard/ShippingAddressCard';
import type { CustomerAddress } from '@/domain/customer';
import type { AppDispatch } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { selectContactAddresses, selectContactsStatus } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { useSheets } from '@/utils/useSheets';

/** Where a member's clients receive what they buy from her. */
export const ContactsAddresses = () => {
  const dispatch = useDispatch<AppDispatch>();
  const status = useSelector(selectContactsStatus);
  const addresses = useSelector(selectContactAddresses);
  const { sheet, showSheet, closeSheet } = useSheets<'add' | 'edit'>();
  const [edited, setEdited] = useState<CustomerAddress>();
  const load = () => void dispatch(getContactsThunk());
  useEffect(() => void dispatch(getContactsThunk()), [dispatch]);

  return (
    <Screen
      scrolls={false}
      contentStyle={styles.content}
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
      <Text category="t2" role="heading" style={styles.title}>
        Direcciones de envío de mis clientes
      </Text>
      <Loadable
        status={status}
        data={addresses}
        placeholder={<RowsSkeleton />}
        failure="No pudimos cargar a tus clientes"
        onRetry={load}
        empty={<Text category="b3">Aún no posees ninguna dirección de tus contactos.</Text>}
      >
        {(shown) => (
          <CustomFlatList
            data={shown}
            contentContainerStyle={styles.end}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item: address, index }) => (
              <View style={styles.client}>
                <Text category="b4" style={styles.name}>
                  {`${address.firstname} ${address.lastname}`.trim()}
                </Text>
                <ShippingAddressCard
                  address={address}
                  isLastItem={index === shown.length - 1}
                  editAddress={() => {
                    setEdited(address);
                    showSheet('edit');
                  }}
                />
              </View>
            )}
          />
        )}
      </Loadable>
      <ClientAddressSheet isVisible={sheet === 'add'} onClose={() => closeSheet('add')} />
      <ClientAddressSheet
        isVisible={sheet === 'edit'}
        address={edited}
        onClose={() => closeSheet('edit')}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 16, paddingHorizontal: 16 },
  title: { marginBottom: 8 },
  // The last line can be scrolled out from under the button that floats over every screen.
  end: { paddingBottom: FLOATING_HEIGHT },
  client: { paddingTop: 16 },
  name: { marginBottom: -12, color: Colors.TEXT_BLACK_500 },
});
