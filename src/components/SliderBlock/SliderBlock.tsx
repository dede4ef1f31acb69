import { StyleSheet, View } from 'react-native';
import { Carousel } from '@/components/kit/Carousel/Carousel';
import { Picture } from '@/components/kit/Picture/Picture';
import { useProportion } from '@/components/kit/Picture/useProportion';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { ContentVideo } from '@/components/VideoWebView/ContentVideo';
import { sliderHomeImageSize, sliderImageSize } from '@/config/imageSizes';
import type { SliderBlock as Block, SliderItem } from '@/domain/content';
import { getMediaUrl, getSlidePicturePath } from '@/domain/media';
import { getLandingFilters } from '@/domain/searchRequest';
import { isTablet } from '@/platform/deviceInfo';
import { Colors } from '@/theme/colors';
import { capitalize, hasNull, isVideo } from '@/utils/formatting';
import { useDimentions } from '@/utils/useDimentions';
import { useHighestPicture, useIsLow } from '@/utils/useIsLow';
import { getSlideSize, type SlideSize } from './slideSize';

interface SliderBlockProps {
  blockSlider: Block;
  /** Called with a slide's link and its number, counted from 1. */
  onPress: (link: string, number: number) => void;
  width?: number;
  isPortrait?: boolean;
  isHomeSlider?: boolean;
  /** Home's first block keeps the plain size. */
  ignoreResize?: boolean;
  userSegments?: string[];
  showDots?: boolean;
  /** A low strip, as high as its picture. */
  useImageSize?: boolean;
  autoPlay?: boolean;
}

const noSegments: string[] = [];

/** A row of pictures or videos of the web shop's content. */
export const SliderBlock = ({
  blockSlider: { section, visible_items = 1, items },
  onPress,
  width: givenWidth,
  isPortrait = true,
  isHomeSlider = false,
  ignoreResize = false,
  userSegments = noSegments,
  showDots,
  useImageSize = false,
  autoPlay,
}: SliderBlockProps) => {
  const window = useDimentions();
  const width = givenWidth ?? window.width;
  const isSingle = visible_items === 1;
  const isWide = useIsLow() || isTablet();
  const maxHeight = useHighestPicture();
  const shown = items.filter(
    ({ customer_segment: segment }) =>
      segment === null || (segment !== undefined && userSegments.includes(segment)),
  );
  const pathOf = (item: SliderItem) => getSlidePicturePath(item, isSingle, isWide);
  const model = shown.find((item) => !isVideo(pathOf(item)) && !videoOf(item)) ?? shown[0];
  const { proportion, measure } = useProportion(
    model ? pathOf(model) : '',
    usualProportion(useImageSize, isSingle, isWide),
  );
  const size = getSlideSize({
    visibleItems: visible_items,
    width,
    isPortrait,
    maxHeight,
    proportion,
    isStrip: useImageSize,
    isEnlarged: isHomeSlider && !ignoreResize,
  });
  if (shown.length === 0) return null;

  // Pictures of this shape come with margins of all kinds; the image service gives them an even one.
  const isTrimmed = Math.round(proportion * 100) === 117;
  const transformation = isTrimmed
    ? sliderHomeImageSize(width + 1000, size.height + 1000)
    : sliderImageSize;
  const gap = isHomeSlider || isSingle ? 0 : 10;

  return (
    <View testID="SliderBlock">
      {section?.title && (
        <Text category="t2" role="heading" testID="section-title" style={styles.title}>
          {section.title}
        </Text>
      )}
      <Carousel
        width={size.width + gap}
        height={size.height}
        isSingle={isSingle}
        showDots={showDots}
        autoPlay={autoPlay}
        inset={isSingle ? 0 : isHomeSlider ? 10 : 16}
        accessibilityLabel={section?.title || (useImageSize ? 'Avisos' : 'Promociones')}
        items={shown.map((item, index) => (
          <Slide
            // biome-ignore lint/suspicious/noArrayIndexKey: slides have no names, and may be alike
            key={index}
            size={size}
            isFramed={!isSingle}
            video={videoOf(item)}
            picture={getMediaUrl(transformation, pathOf(item))}
            isUrgent={index === 0 && (ignoreResize || useImageSize)}
            label={nameOf(item) || `Promoción ${index + 1} de ${shown.length}`}
            onPress={() => onPress(item.link ?? '', index + 1)}
            onLoad={item === model && !isTrimmed ? measure : undefined}
          />
        ))}
      />
    </View>
  );
};

const videoOf = ({ mobile_video: video }: SliderItem) => (hasNull(video) ? undefined : video);

/** Slides have no names, but some lead to a part of the shop that has one. */
const nameOf = ({ link }: SliderItem) =>
  link?.includes('/buscar?')
    ? getLandingFilters(link)
        .map(({ key }) => capitalize(key.toLowerCase()))
        .join(', ')
    : '';

const usualProportion = (isStrip: boolean, isSingle: boolean, isWide: boolean) => {
  if (isStrip) return 6;
  if (isSingle) return isWide ? 2.5 : 1;
  return 0.675;
};

interface SlideProps {
  size: SlideSize;
  /** Its picture leaves a margin around itself. */
  isFramed: boolean;
  video?: string;
  picture: string;
  isUrgent: boolean;
  label: string;
  onPress: () => void;
  onLoad?: (proportion: number) => void;
}

const Slide = ({ size, isFramed, video, picture, isUrgent, label, onPress, onLoad }: SlideProps) =>
  video ? (
    <View style={size}>
      <ContentVideo path={video} autoPlay />
    </View>
  ) : (
    <Touchable
      role="link"
      aria-label={label}
      style={[size, !isFramed && styles.ground]}
      onPress={onPress}
    >
      <Picture
        uri={picture}
        fit={isTablet() ? 'cover' : 'contain'}
        isUrgent={isUrgent}
        onLoad={onLoad}
      />
    </Touchable>
  );

const styles = StyleSheet.create({
  title: { marginHorizontal: 16, marginBottom: 20 },
  ground: { backgroundColor: Colors.GRAY_250 },
});
