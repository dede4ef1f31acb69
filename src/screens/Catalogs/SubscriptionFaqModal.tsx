import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Dropdown } from '@/components/kit/Dropdown/Dropdown';
import { Text } from '@/components/kit/Text/Text';
import { FAQs_AllInclusive, FAQs_IndividualBasica, FAQs_IndividualPlus } from './subscriptionFaqs';

const sections = [
  { title: 'Suscripción Todo incluido', faqs: FAQs_AllInclusive },
  { title: 'Suscripción Individual - Plus', faqs: FAQs_IndividualPlus },
  { title: 'Suscripción Individual - Básica', faqs: FAQs_IndividualBasica },
];

interface SubscriptionFaqModalProps {
  isVisible: boolean;
  handleClose: () => void;
}

export const SubscriptionFaqModal = ({ isVisible, handleClose }: SubscriptionFaqModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={handleClose}
    showCloseButton
    title="Preguntas frecuentes"
  >
    <CustomScrollView>
      {sections.map(({ title, faqs }) => (
        <Dropdown key={title} header={title} titleCategory="b4" usePlusAndMinus>
          <View style={styles.faqs}>
            {faqs.map(({ question, answer }) => (
              <View key={question} style={styles.faq}>
                <Text category="b1">{question}</Text>
                <Text category="b5">{answer}</Text>
              </View>
            ))}
          </View>
        </Dropdown>
      ))}
    </CustomScrollView>
  </BottomSheetModal>
);

const styles = StyleSheet.create({
  faqs: { gap: 16, paddingHorizontal: 16, paddingBottom: 20 },
  faq: { gap: 4 },
});
