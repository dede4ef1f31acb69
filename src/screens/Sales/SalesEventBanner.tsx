import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useFestivalGoal } from '@/components/ContestContentView/useFestivalGoal';
import { Picture } from '@/components/kit/Picture/Picture';
import { Bone, Skeleton } from '@/components/kit/Skeleton/Skeleton';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { cloudinaryUrl } from '@/config/buildSettings';
import { remoteConfigs } from '@/config/remoteConfig';
import { isFestivalOn } from '@/domain/festival';
import { selectContestDetails } from '@/state/myOrdersData/myOrdersDataSelectors';
import { Colors } from '@/theme/colors';
import { card } from '@/theme/surfaces';
import { formatPrice } from '@/utils/formatting';
import { useRemoteValue } from '@/utils/remoteValue';
import { useDimentions } from '@/utils/useDimentions';

interface SalesEventBannerProps {
  onOpenContent: (title?: string) => void;
}

/** The way to the yearly sales festival, for members who have a goal in it, and how far they are. */
export const SalesEventBanner = ({ onOpenContent }: SalesEventBannerProps) => {
  const event = useRemoteValue(remoteConfigs.eventSectionConfig);
  const part = useFestivalGoal();
  const { goal, current, percentage } = useSelector(selectContestDetails);
  const { width } = useDimentions();
  if (!isFestivalOn(event) || !event.image_url || part === 'none') return null;
  const isWide = width >= 600;
  const layout = [styles.banner, isWide && styles.wideBanner];
  // The tools below are in use while her goal is on its way: its place is kept.
  if (part === 'unknown') {
    return (
      <Skeleton style={layout}>
        <Bone borderRadius={0} style={[styles.picture, isWide && styles.widePicture]} />
        <View style={[styles.goal, isWide && styles.wideGoal]}>
          <Bone width="70%" height={LINE_HEIGHT} />
          <Bone height={BAR_HEIGHT} />
        </View>
      </Skeleton>
    );
  }
  const share = Math.round(percentage || 0);
  const progress = `Llevas ${toPesos(current)} de ${toPesos(goal)}`;
  return (
    <Touchable
      role="link"
      aria-label={`${event.navigation_title || 'Festival de ventas'}. ${progress}`}
      testID="eventButtonID"
      style={layout}
      onPress={() => onOpenContent(event.navigation_title)}
    >
      <View style={[styles.picture, isWide && styles.widePicture]}>
        <Picture uri={`${cloudinaryUrl}${event.image_url}`} />
      </View>
      <View style={[styles.goal, isWide && styles.wideGoal]}>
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

const LINE_HEIGHT = 24;
const BAR_HEIGHT = 8;

const styles = StyleSheet.create({
  banner: { ...card, marginBottom: 16, overflow: 'hidden' },
  wideBanner: { flexDirection: 'row', alignItems: 'center' },
  // 200 high on most phones, where it takes the whole width.
  picture: { width: '100%', aspectRatio: 1.79 },
  widePicture: { width: 358 },
  goal: { gap: 8, padding: 16 },
  wideGoal: { flex: 1, padding: 24 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  share: { color: Colors.BRAND_PINK_500 },
  bar: {
    height: BAR_HEIGHT,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: Colors.BRAND_PINK_300_TRANSPARENT_20,
  },
  reached: { height: '100%', borderRadius: 4, backgroundColor: Colors.BRAND_PINK_500 },
});
