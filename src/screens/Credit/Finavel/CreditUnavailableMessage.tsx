import { StyleSheet, View } from 'react-native';
import { Card } from '@/assets/icons/Card';
import { LinkButton } from '@/components/kit/LinkButton/LinkButton';
import { Text } from '@/components/kit/Text/Text';
import { Routes } from '@/routes/routes';
import { useCreditNavigation } from '@/screens/Credit/useCreditNavigation';
import { Colors } from '@/theme/colors';
import { formatPrice } from '@/utils/formatting';

interface CreditUnavailableMessageProps {
  /** In the credit service's own words, line by line. */
  messages: string[];
  value?: number;
}

/** Why she has no credit yet, and the way to it. */
export const CreditUnavailableMessage = ({ messages, value }: CreditUnavailableMessageProps) => {
  const navigation = useCreditNavigation();
  return (
    <View testID="unavailableMessageID" style={styles.message}>
      <View style={styles.icon}>
        <Card width={40} height={40} color={Colors.BRAND_GREEN_700} />
      </View>
      <Text category="b3" style={styles.text}>
        {messages.join('\n')}
      </Text>
      {Boolean(Number(value)) && (
        <Text category="t1" style={styles.amount}>
          {formatPrice(value, true)}
        </Text>
      )}
      <LinkButton
        label="Regístrate para activar tu crédito"
        category="b14"
        textAlign="center"
        style={styles.link}
        onPress={() => navigation.navigate(Routes.CreditRegistration)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16 },
  icon: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 16,
    borderRadius: 44,
    backgroundColor: Colors.BRAND_GREEN_200,
  },
  text: { maxWidth: 320, textAlign: 'center' },
  amount: { color: Colors.BRAND_GREEN_700 },
  link: { marginTop: 16 },
});
