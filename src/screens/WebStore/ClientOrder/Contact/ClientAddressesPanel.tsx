import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  ContactAddressFormModal,
  type ContactAddressValues,
} from '@/components/ContactAddressFormModal/ContactAddressFormModal';
import { AddButton } from '@/components/kit/AddButton/AddButton';
import { Divider } from '@/components/kit/Divider/Divider';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Loadable } from '@/components/kit/Loadable/Loadable';
import { Text } from '@/components/kit/Text/Text';
import type { ContactAddress } from '@/domain/clientOrders';
import type { Contact, ContactRecordAddress } from '@/domain/customer';
import {
  getOrderContactDetails,
  saveOrderContactAddress,
} from '@/state/sociaStore/clientOrderOperations';
import {
  selectSociaStoreOrderContact,
  selectSociaStoreOrderContactStatus,
} from '@/state/sociaStore/sociaStoreSelectors';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';

/** Where a client receives what she buys. */
export const ClientAddressesPanel = ({ contactId }: { contactId: Contact['contact_id'] }) => {
  const dispatch = useDispatch<AppDispatch>();
  const loaded = useSelector(selectSociaStoreOrderContact);
  const status = useSelector(selectSociaStoreOrderContactStatus);
  const [form, setForm] = useState<{ address?: ContactRecordAddress }>();
  const edited = form?.address;
  // Until this client has come, the one of another order may still be there.
  const client = loaded?.contact_id === contactId ? loaded : undefined;

  const save = async (values: ContactAddressValues) => {
    const address = { ...toAddress(values), ...(edited && { id: edited.address_id }) };
    const { how } = await dispatch(saveOrderContactAddress(contactId, address));
    return how === 'done';
  };

  return (
    <View style={styles.panel}>
      <AddButton label="Añadir dirección" onPress={() => setForm({})} />
      <Loadable
        status={status}
        data={client}
        failure="No pudimos cargar sus direcciones"
        onRetry={() => void dispatch(getOrderContactDetails(contactId))}
      >
        {({ addresses = [] }) =>
          addresses.map((address) => (
            <View key={address.address_id} style={styles.panel}>
              <Divider style={styles.divider} />
              <View style={styles.row}>
                <View style={styles.address}>
                  <Text category="b2">
                    {[address.street].flat().join(' ')}, {address.external_number}
                  </Text>
                  <Text category="b12" style={styles.quiet}>
                    {address.colony}, {address.city}, {address.postcode}
                  </Text>
                </View>
                <LinkButton label="Editar" onPress={() => setForm({ address })} />
              </View>
            </View>
          ))
        }
      </Loadable>
      <ContactAddressFormModal
        isVisible={form !== undefined}
        setIsVisible={(isOpen) => isOpen || setForm(undefined)}
        title={edited ? 'Actualizar dirección' : 'Añadir nueva dirección'}
        formButtonLabel={edited ? 'Actualizar' : 'Añadir'}
        formData={edited && toFormData(edited)}
        disableContactEdition
        keptFor={edited ? undefined : String(contactId)}
        mustValidateZipCodeCoverage
        swipeDirection={null}
        onSubmit={save}
      />
    </View>
  );
};

const toAddress = (values: ContactAddressValues): ContactAddress => ({
  postcode: values.zip_code,
  street: values.street ?? '',
  external_number: values.external_number ?? '',
  internal_number: values.internal_number ?? '',
  state: values.state ?? '',
  municipality: values.municipality ?? '',
  city: values.city ?? '',
  colony: values.colony ?? '',
  reference: values.reference ?? '',
});

const toFormData = ({
  address_id,
  postcode,
  street,
  ...address
}: ContactRecordAddress): Partial<ContactAddressValues> => ({
  ...address,
  zip_code: postcode,
  street: [street].flat().join(' '),
});

const styles = StyleSheet.create({
  panel: { gap: 12 },
  divider: { backgroundColor: Colors.GRAY_400 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  address: { flex: 1, gap: 2 },
  quiet: { color: Colors.GRAY_800 },
});
