import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Gift } from '@/assets/icons/Gift';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { selectContestDetails } from '@/state/myOrdersData/myOrdersDataSelectors';
import { selectUserCustomerData } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { upperCapitalLetters } from '@/utils/formatting';

/** How much a member still has to buy for the sales festival. */
export const EventGoalBanner = ({ onPress }: { onPress: () => void }) => {
  const { missing } = useSelector(selectContestDetails);
  const { firstname } = useSelector(selectUserCustomerData);

  return (
    <Touchable role="link" style={styles.event} onPress={onPress}>
      <Text style={styles.eventText}>
        {['Hola', upperCapitalLetters(firstname?.toLowerCase())].filter(Boolean).join(' ')}, te
        faltan <Text style={[styles.eventText, styles.amount]}>${missing}</Text> para participar en
        Brivora
      </Text>
      <Gift width={60} height={60} />
    </Touchable>
  );
};

const heavy = { fontSize: 16, lineHeight: 22, fontWeight: '900' } as const;

const styles = StyleSheet.create({
  event: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: Colors.BRAND_BLUE_100,
  },
  eventText: { flex: 1, ...heavy, textAlign: 'center', color: Colors.BRAND_BLUE_700 },
  amount: { ...heavy, color: Colors.BRAND_PINK_400, textDecorationLine: 'underline' },
});
