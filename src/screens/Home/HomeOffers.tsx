import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Gift } from '@/assets/icons/Gift';
import { Text } from '@/components/Text/Text';
import { isAndroid, isIos } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { getCreditStatus, STATUSES } from '@/domain/credit';
import type { HomeRoutes, TabScreenProps } from '@/routes/routeParams';
import { Routes } from '@/routes/routes';
import { selectFinavelSummaryState } from '@/state/finavel/finavelSelectors';
import {
  selectContestDetails,
  selectContestDetailsStatus,
} from '@/state/myOrdersData/myOrdersDataSelectors';
import { Status } from '@/state/status';
import { selectUserCustomerData, selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { capitalize } from '@/utils/formatting';
import { useRemoteValue } from '@/utils/remoteValue';

type Navigation = TabScreenProps<HomeRoutes, 'Home'>['navigation'];

/** What the shop has for this one customer, as long as there is something. */
export const HomeOffers = ({ navigation }: { navigation: Navigation }) => (
  <>
    <CreditOffer onPress={() => navigation.navigate(Routes.CreditRegistration)} />
    <EventGoalBanner
      onPress={() =>
        navigation.navigate(Routes.Sales, {
          screen: Routes.CorvessaEvent,
          params: { title: 'Brivora 2023', tabIndex: 1 },
        })
      }
    />
  </>
);

const CreditOffer = ({ onPress }: { onPress: () => void }) => {
  const { availability } = useSelector(selectFinavelSummaryState);
  const amount = availability?.importe;
  if (!amount || getCreditStatus(availability) !== STATUSES.PRE_AUTHORIZED) return null;
  return (
    <View style={styles.credit}>
      <Text category="b5" style={styles.creditText}>
        ¡Tienes un crédito por
        <Text category="b11" style={styles.green}>{` $${amount}`}</Text>!
      </Text>
      <Pressable
        role="button"
        style={({ pressed }) => [styles.creditButton, pressed && styles.pressed]}
        onPress={onPress}
      >
        <Text category="b11" style={styles.white}>
          Solicitar ahora
        </Text>
      </Pressable>
    </View>
  );
};

/** How much she still has to buy for the sales festival. It stays away once it has been pressed. */
const EventGoalBanner = ({ onPress }: { onPress: () => void }) => {
  const [isDismissed, setDismissed] = useState(false);
  const event = useRemoteValue(remoteConfigs.eventSectionConfig);
  const contestStatus = useSelector(selectContestDetailsStatus);
  const { goal, missing } = useSelector(selectContestDetails);
  const { firstname } = useSelector(selectUserCustomerData);
  const isSocia = useSelector(selectUserIsSocia);
  const isOn =
    event.show_event_section && ((isIos && event.show_ios) || (isAndroid && event.show_android));
  if (!isOn || !isSocia || isDismissed || contestStatus !== Status.SUCCESS || goal <= 0)
    return null;

  return (
    <Pressable
      role="link"
      style={({ pressed }) => [styles.event, pressed && styles.pressed]}
      onPress={() => {
        setDismissed(true);
        onPress();
      }}
    >
      <Text style={styles.eventText}>
        {['Hola', capitalize(firstname?.toLowerCase())].filter(Boolean).join(' ')}, te faltan{' '}
        <Text style={[styles.eventText, styles.amount]}>${missing}</Text> para participar en Brivora
      </Text>
      <Gift width={60} height={60} />
    </Pressable>
  );
};

const heavy = { fontSize: 16, lineHeight: 22, fontWeight: '900' } as const;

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
  pressed: { opacity: 0.8 },
  event: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginTop: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: Colors.BRAND_BLUE_100,
  },
  eventText: { flex: 1, ...heavy, textAlign: 'center', color: Colors.BRAND_BLUE_700 },
  amount: { ...heavy, color: Colors.BRAND_PINK_400, textDecorationLine: 'underline' },
});
