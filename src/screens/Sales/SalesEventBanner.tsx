import { Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/Picture/Picture';
import { cloudinaryUrl } from '@/config/buildSettings';
import { isAndroid, isIos } from '@/config/constants';
import { remoteConfigs } from '@/config/remoteConfig';
import { selectContestDetails } from '@/state/myOrdersData/myOrdersDataSelectors';
import { useRemoteValue } from '@/utils/remoteValue';

interface SalesEventBannerProps {
  onOpenContent: (title?: string) => void;
}

/** The way to the yearly sales festival, for members who have a goal in it. */
export const SalesEventBanner = ({ onOpenContent }: SalesEventBannerProps) => {
  const event = useRemoteValue(remoteConfigs.eventSectionConfig);
  const { goal } = useSelector(selectContestDetails);
  const isOnHere = (isIos && event.show_ios) || (isAndroid && event.show_android);
  if (!isOnHere || !event.image_url || !event.show_event_section || !(goal > 0)) return null;
  return (
    <Pressable
      role="link"
      aria-label={event.navigation_title || 'Festival de ventas'}
      testID="eventButtonID"
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
      onPress={() => onOpenContent(event.navigation_title)}
    >
      <Picture uri={`${cloudinaryUrl}${event.image_url}`} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  banner: { width: '100%', height: 200, marginBottom: 16, borderRadius: 8, overflow: 'hidden' },
  pressed: { opacity: 0.8 },
});
