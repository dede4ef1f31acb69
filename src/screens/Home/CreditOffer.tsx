import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { getCreditStatus, STATUSES } from '@/domain/credit';
import { selectFinavelSummaryState } from '@/state/finavel/finavelSelectors';
import { Colors } from '@/theme/colors';

/** Tells a member of the credit that she could have. */
export const CreditOffer = ({ onPress }: { onPress: () => void }) => {
  const { availability } = useSelector(selectFinavelSummaryState);
  const amount = availability?.importe;
  if (!amount || getCreditStatus(availability) !== STATUSES.PRE_AUTHORIZED) return null;
  return (
    <View style={styles.credit}>
      <Text category="b5" style={styles.creditText}>
        ¡Tienes un crédito por
        <Text category="b11" style={styles.green}>{` $${amount}`}</Text>!
      </Text>
      <Touchable role="button" style={styles.creditButton} onPress={onPress}>
        <Text category="b11" style={styles.white}>
          Solicitar ahora
        </Text>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  credit: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Colors.GRAY_200,
    zIndex: 3,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.12)',
  },
  creditText: { width: '56%', color: Colors.BRAND_GREEN_700 },
  green: { color: Colors.BRAND_GREEN_700 },
  creditButton: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: Colors.BRAND_GREEN_700,
  },
  white: { color: Colors.WHITE },
});
