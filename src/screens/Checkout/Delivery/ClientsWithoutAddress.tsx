import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ClientAddressSheet } from '@/components/ClientAddressSheet/ClientAddressSheet';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { tellName } from '@/domain/clients';
import type { Contact } from '@/domain/customer';
import { selectContacts } from '@/state/user/userSelectors';
import { useSheet } from '@/utils/useSheet';

interface ClientsWithoutAddressProps {
  /** How many are shown at most. */
  count: number;
  onSave: () => void;
}

/** Her order can go to them as soon as she says where they live. */
export const ClientsWithoutAddress = ({ count, onSave }: ClientsWithoutAddressProps) => {
  const clients = useSelector(selectContacts).filter(({ addresses = [] }) => !addresses.length);
  const [client, setClient] = useState<Contact>();
  const sheet = useSheet();
  return (
    <>
      {clients.slice(0, count).map((each) => {
        const name = tellName(each);
        return (
          <View key={each.contact_id} style={styles.line}>
            <View style={styles.texts}>
              <Text category="b4">{name}</Text>
              {Boolean(each.phone) && <Text category="b5">{each.phone}</Text>}
              <Text category="b5">Sin dirección</Text>
            </View>
            <LinkButton
              label="Añadir dirección"
              accessibilityLabel={`Añadir dirección de ${name}`}
              onPress={() => {
                setClient(each);
                sheet.open();
              }}
            />
          </View>
        );
      })}
      <ClientAddressSheet
        isVisible={sheet.isOpen}
        client={client}
        onSave={onSave}
        onClose={sheet.close}
      />
    </>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  texts: { flex: 1, gap: 4 },
});
