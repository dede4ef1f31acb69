import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/kit/Picture/Picture';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { cloudinaryUrl } from '@/config/buildSettings';
import { isAndroid, isIos } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { selectContestDetails } from '@/state/myOrdersData/myOrdersDataSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';
import { useRemoteValue } from '@/utils/remoteValue';

interface SalesEventBannerProps {
  onOpenContent: (title?: string) => void;
}

/** The way to the yearly sales festival, for members who have a goal in it, and how far they are. */
export const SalesEventBanner = ({ onOpenContent }: SalesEventBannerProps) => {
  const event = useRemoteValue(remoteConfigs.eventSectionConfig);
  const { goal, current, percentage } = useSelector(selectContestDetails);
  const isOnHere = (isIos && event.show_ios) || (isAndroid && event.show_android);
  if (!isOnHere || !event.image_url || !event.show_event_section || !(goal > 0)) return null;
  const share = Math.round(percentage || 0);
  const progress = `Llevas ${toPesos(current)} de ${toPesos(goal)}`;
  return (
    <Touchable
      role="link"
      aria-label={`${event.navigation_title || 'Festival de ventas'}. ${progress}`}
      testID="eventButtonID"
      style={styles.banner}
      onPress={() => onOpenContent(event.navigation_title)}
    >
      <View style={styles.picture}>
        <Picture uri={`${cloudinaryUrl}${event.image_url}`} fit="cover" />
      </View>
      <View style={styles.goal}>
        <View style={styles.line}>
          <Text category="b5">{progress}</Text>
          <Text category="b10" style={styles.share}>
            {share}%
          </Text>
        </View>
        <View style={styles.bar}>
          <View style={[styles.reached, { width: `${Math.min(share, 100)}%` }]} />
        </View>
      </View>
    </Touchable>
  );
};

/** Cents say nothing about how far she is. */
const toPesos = (amount: number) => formatPrice(amount, false, true);

const styles = StyleSheet.create({
  banner: { ...card, marginBottom: 16, overflow: 'hidden' },
  // 200 high on most phones, and never higher.
  picture: { width: '100%', aspectRatio: 1.79, maxHeight: 200 },
  goal: { gap: 8, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  share: { color: Colors.BRAND_PINK_500 },
  bar: {
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Colors.BRAND_PINK_300_TRANSPARENT_20,
  },
  reached: { height: '100%', borderRadius: 4, backgroundColor: Colors.BRAND_PINK_500 },
});
