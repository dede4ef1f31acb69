import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useFestivalGoal } from '@/components/ContestContentView/useFestivalGoal';
import { remoteConfigs } from '@/config/remoteConfig';
import { isFestivalOn } from '@/domain/festival';
import { selectUserIsSocia } from '@/state/user/userSelectors';
import { Colors } from '@/theme/colors';
import { lazyPiece } from '@/utils/lazyPiece';
import { useRemoteValue } from '@/utils/remoteValue';

const EventGoalBanner = lazyPiece(async () => (await import('./EventGoalBanner')).EventGoalBanner);

/** The festival's strip. Its place is there from the start, so that nothing moves when it arrives. */
export const EventGoalPlace = ({ onPress }: { onPress: () => void }) => {
  const event = useRemoteValue(remoteConfigs.eventSectionConfig);
  const isSocia = useSelector(selectUserIsSocia);
  const goal = useFestivalGoal();
  if (!isSocia || !isFestivalOn(event) || goal === 'none') return null;
  return (
    <View style={styles.place}>{goal === 'set' && <EventGoalBanner onPress={onPress} />}</View>
  );
};

const styles = StyleSheet.create({
  // Three lines, as on the smallest phones.
  place: { minHeight: 86, justifyContent: 'center', backgroundColor: Colors.BRAND_BLUE_100 },
});
