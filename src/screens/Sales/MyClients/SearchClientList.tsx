import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { Search } from '@/assets/icons/Search';
import { CustomFlatList } from '@/components/kit/CustomFlatList/CustomFlatList';
import { Divider } from '@/components/kit/Divider/Divider';
import { Input } from '@/components/kit/Input/Input';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Message } from '@/components/kit/Message/Message';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { findClients, tellAddresses, tellName } from '@/domain/clients';
import type { Contact } from '@/domain/customer';
import type { AppDispatch, RootState } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { getUserSelector } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { FLOATING_HEIGHT } from '@/utils/floatingRoom';
import { Status } from '@/utils/status';

interface SearchClientListProps {
  onPressRow: (client: Contact) => void;
  /** At the right end of a client's row. */
  RowAccessoryRight?: (client: Contact) => ReactNode;
  /** Stands there while she has no clients. */
  EmptyContactsComponent: ReactNode;
}

/** A member's clients, found by name or phone while she types. */
export const SearchClientList = ({
  onPressRow,
  RowAccessoryRight,
  EmptyContactsComponent,
}: SearchClientListProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const { contacts } = useSelector(getUserSelector);
  const [status, setStatus] = useState(Status.LOADING);
  const [text, setText] = useState('');
  // Clients who have just arrived are all shown, whatever was typed before.
  const [searched, setSearched] = useState(contacts);

  const load = async () => {
    setStatus(Status.LOADING);
    const isLoaded = await dispatch(getContactsThunk());
    setStatus(isLoaded ? Status.SUCCESS : Status.FAILED);
    // What she typed while waiting holds.
    setSearched(getUserSelector(store.getState()).contacts);
  };
  const loadFirst = useEffectEvent(() => void load());
  useEffect(loadFirst, []);

  const shown = searched === contacts ? findClients(contacts, text) : contacts;
  return (
    <View style={styles.container}>
      <Input
        label="nombre o teléfono"
        placeholder="Buscar por nombre o teléfono"
        accessoryLeft={<Search width={20} height={20} color={Colors.GRAY_700} />}
        autoCorrect={false}
        autoComplete="off"
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          setSearched(contacts);
        }}
      />
      <Loadable
        status={contacts.length ? Status.SUCCESS : status}
        data={shown}
        failure="No pudimos cargar a tus clientes"
        onRetry={() => void load()}
        empty={
          contacts.length ? (
            <Message title="No se encontraron coincidencias" />
          ) : (
            EmptyContactsComponent
          )
        }
      >
        {(clients) => (
          <CustomFlatList
            data={clients}
            keyExtractor={({ contact_id }) => String(contact_id)}
            ItemSeparatorComponent={Divider}
            style={styles.list}
            contentContainerStyle={styles.clients}
            renderItem={({ item }) => (
              <View style={styles.row}>
                <Touchable role="link" style={styles.client} onPress={() => onPressRow(item)}>
                  <Client {...item} />
                </Touchable>
                {RowAccessoryRight?.(item)}
              </View>
            )}
          />
        )}
      </Loadable>
    </View>
  );
};

const Client = ({ email, phone, addresses, ...client }: Contact) => (
  <>
    <Text category="b10">{tellName(client)}</Text>
    {Boolean(email) && <Text category="b5">{email}</Text>}
    {Boolean(phone) && <Text category="b5">{phone}</Text>}
    <Text category="b5" style={styles.addresses}>
      {tellAddresses(addresses?.length)}
    </Text>
  </>
);

const styles = StyleSheet.create({
  container: { flex: 1, gap: 8 },
  list: { flex: 1 },
  clients: { paddingBottom: FLOATING_HEIGHT },
  row: { flexDirection: 'row', alignItems: 'center' },
  client: { flex: 1, gap: 2, paddingVertical: 14 },
  addresses: { color: Colors.GRAY_800 },
});
