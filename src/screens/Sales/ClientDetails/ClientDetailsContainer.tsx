import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Pencil } from '@/assets/icons/Pencil';
import { ClientAddressSheet } from '@/components/ClientAddressSheet/ClientAddressSheet';
import { Button } from '@/components/kit/Button/Button';
import { Screen } from '@/components/kit/Screen/Screen';
import { Text } from '@/components/kit/Text/Text';
import { ShippingAddressCard } from '@/components/ShippingAddressCard/ShippingAddressCard';
import { tellName } from '@/domain/clients';
import { toCustomerAddress } from '@/domain/contactAddresses';
import type { Contact, CustomerAddress } from '@/domain/customer';
import type { SalesRoutes, TabScreenProps } from '@/routes/routeParams';
import { CallButton } from '@/screens/Sales/MyClients/CallButton';
import { ClientModalForm, type ClientValues } from '@/screens/Sales/MyClients/ClientModalForm';
import { HeaderButton } from '@/screens/Sales/MyClients/HeaderButton';
import type { AppDispatch } from '@/state/store';
import { updateContactThunk } from '@/state/user/contactsOperations';
import { getUserSelector } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';

/** One client: how to reach her, and where she receives what she buys. */
export const ClientDetailsContainer = ({
  navigation,
  route,
}: TabScreenProps<SalesRoutes, 'ClientDetails'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { contacts } = useSelector(getUserSelector);
  const opened: Contact | undefined = route.params?.clientDetails;
  const client = contacts.find(({ contact_id }) => contact_id === opened?.contact_id) ?? opened;

  const [isEditing, setEditing] = useState(false);
  const [addressSheet, setAddressSheet] = useState<{ address?: CustomerAddress }>();

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderButton label="Editar cliente" icon={Pencil} onPress={() => setEditing(true)} />
      ),
    });
  }, [navigation]);

  if (!client) return <Screen>{null}</Screen>;

  const save = async (values: ClientValues) => {
    const isSaved = await dispatch(
      updateContactThunk({ ...values, contact_id: client.contact_id }),
    );
    if (!isSaved) return false;
    navigation.setParams({ clientDetails: { ...client, ...values } });
    return true;
  };

  const { addresses } = client;
  // The backend leaves out what she never told, or sends null.
  const [first_name, last_name, email, phone] = [
    client.first_name ?? '',
    client.last_name ?? '',
    client.email ?? '',
    client.phone ?? '',
  ];
  return (
    <Screen
      contentStyle={styles.content}
      footer={
        <Button appearance="outline" size="large" onPress={() => setAddressSheet({})}>
          Agregar dirección
        </Button>
      }
    >
      <Fact name="Nombre y apellido" value={tellName(client)} />
      {Boolean(email) && <Fact name="Email" value={email} />}
      {Boolean(phone) && (
        <View style={styles.row}>
          <Fact name="Teléfono" value={phone} />
          <CallButton phone={phone} name={tellName(client)} />
        </View>
      )}
      {addresses && (
        <Text category="b8" role="heading">
          Direcciones:
        </Text>
      )}
      <View>
        {addresses?.map((saved, index) => {
          const address = toCustomerAddress(client, saved);
          return (
            <ShippingAddressCard
              key={saved.address_id}
              address={address}
              isLastItem={index === addresses.length - 1}
              editAddress={() => setAddressSheet({ address })}
            />
          );
        })}
      </View>

      <ClientModalForm
        visible={isEditing}
        isEditing
        defaultValues={{ first_name, last_name, phone, email }}
        onClose={() => setEditing(false)}
        onSubmit={save}
      />
      <ClientAddressSheet
        client={client}
        address={addressSheet?.address}
        isVisible={Boolean(addressSheet)}
        onClose={() => setAddressSheet(undefined)}
      />
    </Screen>
  );
};

const Fact = ({ name, value }: { name: string; value: string }) => (
  <View style={styles.fact}>
    <Text category="b8">{name}</Text>
    <Text category="b5" style={styles.quiet}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 16 },
  fact: { flexShrink: 1, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  quiet: { color: Colors.GRAY_800 },
});
