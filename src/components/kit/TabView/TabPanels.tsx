import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { InChosenTab } from '@/components/kit/Text/useSpoken';
import { isMotionReduced } from '@/platform/calmMotion';
import { browserStyle } from '@/theme/browserStyle';
import { scrollOnceWider } from '@/utils/scrollOnceWider';

interface TabPanelsProps {
  panels: { key: string; content: ReactNode }[];
  selected: number;
  onSelect: (index: number) => void;
}

/** Panels side by side, of which one fills the place. Phones and browsers scroll them by themselves. */
export const TabPanels = ({ panels, selected, onSelect }: TabPanelsProps) => {
  const rail = useRef<ScrollView>(null);
  const width = useRef(0);
  /** Where it scrolls by itself after a tab was pressed. What it passes isn't chosen. */
  const heading = useRef<number>(undefined);
  const resting = useRef(0);
  const [inSight, setInSight] = useState([selected]);
  const [opened, setOpened] = useState([selected]);

  const show = (places: number[]) => {
    setInSight((former) => (isSame(former, places) ? former : places));
    setOpened((former) => {
      const more = places.filter((place) => !former.includes(place));
      return more.length > 0 ? [...former, ...more] : former;
    });
  };

  const goTo = (index: number, isSoft: boolean) => {
    if (!width.current || resting.current === index) return;
    const animated = isSoft && !isMotionReduced();
    if (animated) heading.current = index;
    rail.current?.scrollTo({ x: index * width.current, animated });
  };
  const comeTo = useEffectEvent((index: number) => goTo(index, true));
  useEffect(() => comeTo(selected), [selected]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!width.current) return;
    // A phone that is being turned scrolls by itself, before the new width is told.
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const place = contentOffset.x / layoutMeasurement.width;
    const nearest = Math.round(place);
    const isResting = Math.abs(place - nearest) * layoutMeasurement.width <= 1;
    show(isResting ? [nearest] : [Math.floor(place), Math.ceil(place)]);
    if (!isResting) return;
    if (heading.current !== undefined && heading.current !== nearest) return;
    heading.current = undefined;
    resting.current = nearest;
    if (nearest !== selected && panels[nearest]) onSelect(nearest);
  };
  const takeOver = () => {
    heading.current = undefined;
  };

  return (
    <ScrollView
      ref={rail}
      horizontal
      scrollsToTop={false}
      pagingEnabled={Platform.OS !== 'web'}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={[styles.rail, snapping]}
      contentContainerStyle={{ width: `${panels.length * 100}%` }}
      onContentSizeChange={(whole) => {
        width.current = whole / panels.length;
        // Turned to its side, the phone still shows the same panel.
        resting.current = -1;
        scrollOnceWider(() => goTo(selected, false));
      }}
      onScroll={follow}
      testID="tab-panels"
      onScrollBeginDrag={takeOver}
      onTouchStart={takeOver}
      onMomentumScrollEnd={follow}
    >
      {panels.map(({ key, content }, index) => {
        const isInSight = index === selected || inSight.includes(index);
        return (
          <View
            key={key}
            role="tabpanel"
            aria-hidden={index !== selected}
            style={[styles.panel, snapped, !isInSight && outOfReach]}
          >
            {(isInSight || opened.includes(index)) && (
              <InChosenTab value={index === selected}>{content}</InChosenTab>
            )}
          </View>
        );
      })}
    </ScrollView>
  );
};

const isSame = (one: number[], other: number[]) => String(one) === String(other);

const styles = StyleSheet.create({ rail: { flex: 1 }, panel: { flex: 1 } });

const snapping = browserStyle({ scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' });
const snapped = browserStyle({ scrollSnapAlign: 'start', scrollSnapStop: 'always' });
// The keyboard stops at nothing that can't be seen.
const outOfReach = browserStyle({ visibility: 'hidden' });
