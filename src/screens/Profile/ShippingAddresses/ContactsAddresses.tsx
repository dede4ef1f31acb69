import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ClientAddressSheet } from '@/components/ClientAddressSheet/ClientAddressSheet';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Text } from '@/components/kit/Text/Text';
import { ShippingAddressCard } from '@/components/ShippingAddressCard/ShippingAddressCard';
import { tellRecipient } from '@/domain/deliveryAddresses';
import type { AppDispatch } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { selectContactAddresses, selectContactsStatus } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { AddressPage } from './AddressPage';

/** Where a member's clients receive what they buy from her. */
export const ContactsAddresses = () => {
  const dispatch = useDispatch<AppDispatch>();
  return (
    <AddressPage
      title="Direcciones de envío de mis clientes"
      status={useSelector(selectContactsStatus)}
      addresses={useSelector(selectContactAddresses)}
      load={() => void dispatch(getContactsThunk())}
      failure="No pudimos cargar a tus clientes"
      empty={<Text category="b3">Aún no posees ninguna dirección de tus contactos.</Text>}
      scrolls={false}
      contentStyle={styles.content}
      Sheet={ClientAddressSheet}
    >
      {(addresses, edit) => (
        <CustomFlatList
          data={addresses}
          contentContainerStyle={styles.end}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item: address, index }) => (
            <View style={styles.client}>
              <Text category="b4" style={styles.name}>
                {tellRecipient(address)}
              </Text>
              <ShippingAddressCard
                address={address}
                isLastItem={index === addresses.length - 1}
                editAddress={() => edit(address)}
              />
            </View>
          )}
        />
      )}
    </AddressPage>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 16, paddingHorizontal: 16 },
  // The last line can be scrolled out from under the button that floats over every screen.
  end: { paddingBottom: FLOATING_HEIGHT },
  client: { paddingTop: 16 },
  name: { marginBottom: -12, color: Colors.TEXT_BLACK_500 },
});
