import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/kit/Picture/Picture';
import { useProportion } from '@/components/kit/Picture/useProportion';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { ContentVideo } from '@/components/VideoWebView/ContentVideo';
import { getCloudinaryThumbUrlFromVideo, getOptimizedMediaUrl } from '@/domain/media';
import { isTablet } from '@/platform/deviceInfo';
import { Colors } from '@/theme/colors';
import { hasNull } from '@/utils/formatting';
import { useDimentions } from '@/utils/useDimentions';
import { useHighestPicture } from '@/utils/useIsLow';

interface BannerBlockProps {
  /** Paths on the image service. A video takes the picture's place. */
  image?: string | null;
  video?: string | null;
  /** Where it leads; without it, it is there to be looked at. */
  onPress?: () => void;
}

/** A picture across the screen, or a video. */
export const BannerBlock = ({ image, video, onPress }: BannerBlockProps) => {
  const { width } = useDimentions();
  const shownVideo = hasNull(video) ? undefined : video;
  const picture = shownVideo
    ? getCloudinaryThumbUrlFromVideo(shownVideo)
    : getOptimizedMediaUrl(image ?? '');
  const { proportion, measure } = useProportion(picture, isTablet() ? 2.5 : 1.69);
  const maxWidth = useHighestPicture() * proportion;
  const place = [
    styles.place,
    { aspectRatio: proportion },
    maxWidth < width && { width: maxWidth },
  ];

  if (shownVideo) {
    return (
      <View style={place}>
        <ContentVideo path={shownVideo} onMeasure={measure} />
      </View>
    );
  }
  if (!image) return null;
  return (
    <Touchable
      role={onPress ? 'link' : 'img'}
      aria-label="Banner"
      disabled={!onPress}
      testID="banner-component"
      style={[place, styles.ground]}
      onPress={onPress}
    >
      <Picture uri={picture} fit="cover" onLoad={measure} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  place: { width: '100%', alignSelf: 'center' },
  ground: { backgroundColor: Colors.GRAY_250 },
});
