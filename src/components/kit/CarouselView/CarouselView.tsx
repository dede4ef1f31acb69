import { useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  useWindowDimensions,
  View,
} from 'react-native';
import { isMotionReduced } from '@/platform/calmMotion';
import { scrollOnceWider } from '@/utils/scrollOnceWider';
import { AUTO_PLAY_MS, type CarouselViewProps, getPlaces, getRestingPlace } from './carouselTypes';
import { PassingSlide } from './passingSlide';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** So many beyond those on show are near, and there when she swipes. */
const SLIDES_AHEAD = 2;

/** Slides side by side, scrolled by the phone itself. */
export const CarouselView = <Item,>({
  data,
  renderItem,
  width,
  height,
  loop = false,
  autoPlay = false,
  inset = 0,
  onSnapToItem,
  accessibilityLabel,
  testID,
}: CarouselViewProps<Item>) => {
  const rail = useRef<ScrollView>(null);
  const place = useRef(0);
  const isTouched = useRef(false);
  const count = data.length;
  const places = getPlaces(count, loop);
  const isLooping = places.length > count;
  const [furthest, setFurthest] = useState(0);
  const comeTo = (next: number) => setFurthest((before) => Math.max(before, next));
  // The first slide begins in its first place, and rests in its second one from then on.
  const passing = isLooping ? [furthest > 1 ? 0 : count, count + 1] : [];
  const near = furthest + Math.ceil(useWindowDimensions().width / width) + SLIDES_AHEAD;

  const follow = ({ nativeEvent }: ScrollEvent) => {
    const next = Math.round(nativeEvent.contentOffset.x / width);
    if (next % count !== place.current % count) onSnapToItem?.(next % count);
    place.current = next;
    comeTo(next);
  };

  const settle = () => {
    isTouched.current = false;
    if (!isLooping) return;
    const resting = getRestingPlace(place.current, count);
    if (resting === place.current) return;
    place.current = resting;
    comeTo(resting);
    rail.current?.scrollTo({ x: resting * width, animated: false });
  };

  // Slides that change their width leave the one on show out of place.
  useEffect(() => {
    const shown = place.current;
    if (shown === 0) return;
    return scrollOnceWider(() => rail.current?.scrollTo({ x: shown * width, animated: false }));
  }, [width]);

  useEffect(() => {
    if (!autoPlay || count < 2) return;
    const timer = setInterval(() => {
      if (isTouched.current || isMotionReduced()) return;
      const next = place.current + 1 < places.length ? place.current + 1 : 0;
      rail.current?.scrollTo({ x: next * width, animated: true });
    }, AUTO_PLAY_MS);
    return () => clearInterval(timer);
  }, [autoPlay, count, places.length, width]);

  return (
    <ScrollView
      ref={rail}
      horizontal
      scrollsToTop={false}
      scrollEnabled={count > 1}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={width}
      disableIntervalMomentum={loop}
      scrollEventThrottle={16}
      style={{ height, flexGrow: 0 }}
      contentContainerStyle={{ paddingHorizontal: inset }}
      aria-label={accessibilityLabel}
      testID={testID}
      onScroll={follow}
      onScrollBeginDrag={() => {
        isTouched.current = true;
      }}
      onMomentumScrollEnd={settle}
    >
      {places.map((index, at) => {
        const item = data[index];
        return (
          item !== undefined && (
            // biome-ignore lint/suspicious/noArrayIndexKey: slides never change their order
            <View key={at} aria-hidden={at >= count} style={{ width, height }}>
              <PassingSlide value={passing.includes(at)}>
                {renderItem({ item, index, isNear: at < near })}
              </PassingSlide>
            </View>
          )
        );
      })}
    </ScrollView>
  );
};
