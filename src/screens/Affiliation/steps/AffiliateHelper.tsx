import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Messenger } from '@/assets/icons/Messenger';
import { Whatsapp } from '@/assets/icons/Whatsapp';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { adviserChats } from '@/config/buildSettings';
import {
  FORM_CONTACT_AFFILIATION_FACEBOO_M,
  FORM_CONTACT_AFFILIATION_WHATSAPP,
} from '@/config/constants';
import type { AffiliateData } from '@/domain/onboarding';
import { sendFormContactThunk } from '@/state/affiliate/affiliateOperations';
import type { AppDispatch } from '@/state/store';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { panel } from '@/theme/surfaces';
import { openChat } from '@/utils/links';
import { showToastError } from '@/utils/toast';

interface AffiliateHelperProps {
  /** Whether an adviser would know whom to answer. */
  formValidation: () => boolean;
  contactInformation: Pick<AffiliateData, 'first_name' | 'father_last_name' | 'mobile_telephone'>;
}

const chats = [
  {
    label: 'Afíliate por Messenger',
    Icon: Messenger,
    type: FORM_CONTACT_AFFILIATION_FACEBOO_M,
    addresses: adviserChats.messenger,
  },
  {
    label: 'Afíliate por WhatsApp',
    Icon: Whatsapp,
    type: FORM_CONTACT_AFFILIATION_WHATSAPP,
    addresses: adviserChats.whatsapp,
  },
];

/** An adviser who helps with the sign-up is one tap away. */
export const AffiliateHelper = ({ formValidation, contactInformation }: AffiliateHelperProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { first_name = '', father_last_name = '', mobile_telephone = '' } = contactInformation;

  const ask = ({ type, addresses }: (typeof chats)[number]) => {
    if (!formValidation()) {
      showToastError('Completa primero estos datos');
      return;
    }
    // The chat opens at once, whatever becomes of the note to the adviser.
    const contact = { firstName: first_name, lastName: father_last_name, phone: mobile_telephone };
    void dispatch(sendFormContactThunk({ ...contact, type }));
    void openChat(addresses);
  };

  return (
    <View style={styles.panel}>
      <Text category="b3">¿Tienes dudas? Realiza tu afiliación con la ayuda de un asesor</Text>
      {chats.map((chat) => (
        <Touchable key={chat.label} role="button" style={styles.chat} onPress={() => ask(chat)}>
          <chat.Icon width={32} height={32} />
          <Text category="b4">{chat.label}</Text>
        </Touchable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { ...panel, gap: 8, marginTop: 24 },
  chat: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: TOUCH_TARGET },
});
