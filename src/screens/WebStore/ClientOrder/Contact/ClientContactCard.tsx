import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ArrowDown } from '@/assets/icons/ArrowDown';
import { ArrowUp } from '@/assets/icons/ArrowUp';
import type { Icon } from '@/assets/icons/drawing';
import { Email } from '@/assets/icons/Email';
import { Phone } from '@/assets/icons/Phone';
import { SmsIcon } from '@/assets/icons/SmsIcon';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import type { Contact } from '@/domain/customer';
import { getUserName } from '@/domain/users';
import { getOrderContactDetails } from '@/state/sociaStore/clientOrderOperations';
import type { AppDispatch } from '@/state/store';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { panel } from '@/theme/surfaces';
import { callPhoneNumber, writeEmail, writeMessage } from '@/utils/links';
import { removeCountryNumber } from '@/utils/phoneNumbers';
import { ClientAddressesPanel } from './ClientAddressesPanel';

/** Who has ordered: how to reach her, and where she receives what she buys. */
export const ClientContactCard = ({ contact }: { contact: Contact }) => {
  const dispatch = useDispatch<AppDispatch>();
  const [isExpanded, setExpanded] = useState(false);
  const { contact_id, first_name, last_name, phone, email } = contact;
  const number = removeCountryNumber(phone);
  const Arrow = isExpanded ? ArrowUp : ArrowDown;

  useEffect(() => void dispatch(getOrderContactDetails(contact_id)), [dispatch, contact_id]);

  return (
    <View>
      <Touchable
        role="button"
        aria-expanded={isExpanded}
        style={styles.header}
        onPress={() => setExpanded(!isExpanded)}
      >
        <Text category="b9">Contacto de cliente</Text>
        <Arrow width={15} height={15} color={Colors.BRAND_BLUE_500} />
      </Touchable>
      {isExpanded && (
        <View style={styles.card}>
          <View style={styles.person}>
            <Text category="b10">{getUserName(first_name, last_name)}</Text>
            {number !== '' && <Text category="b5">{number}</Text>}
          </View>
          <View style={styles.ways}>
            {Boolean(phone) && (
              <>
                <Way label="Llamar" icon={Phone} onPress={() => void callPhoneNumber(number)} />
                <Way label="Mensaje" icon={SmsIcon} onPress={() => void writeMessage(number)} />
              </>
            )}
            {email ? (
              <Way label="Correo" icon={Email} onPress={() => void writeEmail(email)} />
            ) : null}
          </View>
          <ClientAddressesPanel contactId={contact_id} />
        </View>
      )}
    </View>
  );
};

interface WayProps {
  label: string;
  icon: Icon;
  onPress: () => void;
}

const Way = ({ label, icon: Icon, onPress }: WayProps) => (
  <Touchable role="button" style={styles.way} onPress={onPress}>
    <Icon width={20} height={20} color={Colors.BRAND_BLUE_500} />
    <Text category="b12" style={styles.wayText}>
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: TOUCH_TARGET },
  card: { ...panel, gap: 16 },
  person: { gap: 4 },
  ways: { flexDirection: 'row', gap: 10 },
  way: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: Colors.WHITE,
  },
  wayText: { color: Colors.BRAND_BLUE_500 },
});
