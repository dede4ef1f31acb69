import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Search } from '@/assets/icons/Search';
import { Input } from '@/components/kit/Input/Input';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import { findClients, findNamesakes, tellName } from '@/domain/clients';
import type { Contact } from '@/domain/customer';
import type { AppDispatch } from '@/state/store';
import { getContactsThunk } from '@/state/user/contactsOperations';
import { getUserSelector, selectContactsStatus } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { card } from '@/theme/surfaces';
import { Status } from '@/utils/status';
import { usePause } from '@/utils/usePause';

interface SearchContactContainerProps {
  handleSelectContact: (contact: Contact) => void;
  /** The list comes and goes with the text, and not by a link. */
  hideSuggestionsButton?: boolean;
}

const PAUSE_MS = 300;

/** Finds one of the member's clients by her name or phone. */
export const SearchContactContainer = ({
  handleSelectContact,
  hideSuggestionsButton = false,
}: SearchContactContainerProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { contacts } = useSelector(getUserSelector);
  const status = useSelector(selectContactsStatus);
  const [text, setText] = useState('');
  const [filter, setFilter] = useState('');
  const [isListShown, setListShown] = useState(!hideSuggestionsButton);
  const pause = usePause(PAUSE_MS);

  const type = (typed: string) => {
    setText(typed);
    pause.wait(() => {
      setFilter(typed);
      if (hideSuggestionsButton) setListShown(typed !== '');
    });
  };
  const submit = () => {
    pause.cancel();
    setFilter(text);
  };
  const select = (contact: Contact) => {
    pause.cancel();
    setText(tellName(contact));
    setListShown(false);
    handleSelectContact({ ...contact });
  };

  const found = findClients(contacts, filter);
  const namesakes = findNamesakes(contacts);
  return (
    <View style={styles.search}>
      <Input
        label="nombre de cliente"
        placeholder="Buscar por nombre de cliente"
        value={text}
        onChangeText={type}
        onSubmitEditing={submit}
        returnKeyType="search"
        autoCorrect={false}
        autoComplete="off"
        accessoryLeft={<Search width={18} height={18} color={Colors.GRAY_700} />}
      />
      {!hideSuggestionsButton && (
        <LinkButton
          label={isListShown ? 'Ocultar sugerencias' : 'Ver sugerencias'}
          category="b11"
          onPress={() => setListShown(!isListShown)}
        />
      )}
      {isListShown && (
        <View style={styles.box}>
          <Loadable
            status={contacts.length ? Status.SUCCESS : status}
            data={found}
            failure="No pudimos cargar a tus clientes"
            onRetry={() => void dispatch(getContactsThunk())}
            empty={
              <View style={styles.none}>
                <Text category="b4" style={styles.quiet}>
                  No se encontraron coincidencias
                </Text>
              </View>
            }
          >
            {(clients) => (
              <ScrollView
                style={styles.list}
                nestedScrollEnabled
                keyboardShouldPersistTaps="handled"
                persistentScrollbar
              >
                {clients.map((contact) => (
                  <Pressable
                    key={contact.contact_id}
                    role="button"
                    style={({ pressed }) => [styles.contact, pressed && styles.pressed]}
                    onPress={() => select(contact)}
                  >
                    <Text category="b5">{tellName(contact)}</Text>
                    {Boolean(contact.phone) && namesakes.includes(contact) && (
                      <Text category="b12" style={styles.quiet}>
                        {contact.phone}
                      </Text>
                    )}
                  </Pressable>
                ))}
              </ScrollView>
            )}
          </Loadable>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  search: { gap: 8, marginBottom: 16 },
  box: card,
  list: { maxHeight: 200 },
  contact: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Colors.GRAY_300,
  },
  pressed: { backgroundColor: Colors.GRAY_200 },
  none: { height: 60, alignItems: 'center', justifyContent: 'center' },
  quiet: { color: Colors.GRAY_700 },
});
