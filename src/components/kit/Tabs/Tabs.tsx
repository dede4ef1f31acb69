import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import {
  type LayoutRectangle,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { isMotionReduced } from '@/platform/calmMotion';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';
import { COLUMN_WIDTH } from '@/theme/surfaces';
import type { TextCategory } from '@/theme/textCategories';
import { useDimentions } from '@/utils/useDimentions';

export interface Tab {
  key: string;
  /** A text, or any content. */
  title: ReactNode;
  /** How many things wait behind it. None shows no number. */
  count?: number;
  disabled?: boolean;
  testID?: string;
}

interface TabsProps {
  tabs: Tab[];
  /** The place of the chosen one. */
  selected: number;
  onSelect: (index: number) => void;
  category?: TextCategory;
  /** What they open keeps to a column: the first begins where it begins. */
  isOverColumn?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Tabs as wide as their names. What doesn't fit is reached by scrolling; the chosen one is in sight. */
export const Tabs = ({
  tabs,
  selected,
  onSelect,
  category = 'b10',
  isOverColumn = false,
  style,
}: TabsProps) => {
  const window = useDimentions();
  const margin = isOverColumn ? Math.max(0, (window.width - COLUMN_WIDTH) / 2) : 0;
  const row = useRef<ScrollView>(null);
  const width = useRef(0);
  const places = useRef(new Map<number, LayoutRectangle>());

  const bringIntoSight = (index: number, animated: boolean) => {
    const place = places.current.get(index);
    if (!place || !width.current) return;
    const x = Math.max(0, place.x - (width.current - place.width) / 2);
    row.current?.scrollTo({ x, animated });
  };
  const follow = useEffectEvent((index: number) => bringIntoSight(index, !isMotionReduced()));
  useEffect(() => follow(selected), [selected]);

  return (
    <ScrollView
      ref={row}
      horizontal
      scrollsToTop={false}
      role="tablist"
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={[styles.row, style]}
      contentContainerStyle={[styles.tabs, { paddingHorizontal: 16 + margin }]}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
        bringIntoSight(selected, false);
      }}
    >
      {tabs.map(({ key, title, count = 0, disabled = false, testID }, index) => {
        const isSelected = index === selected;
        const color = isSelected ? Colors.BRAND_PINK_500 : Colors.GRAY_700;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isSelected}
            disabled={disabled}
            testID={testID}
            style={[styles.tab, isSelected && styles.selected]}
            onPress={() => onSelect(index)}
            onLayout={({ nativeEvent }) => {
              places.current.set(index, nativeEvent.layout);
              if (isSelected) bringIntoSight(index, false);
            }}
          >
            {typeof title === 'string' ? (
              <Text category={category} style={[{ color }, disabled && styles.disabled]}>
                {title}
              </Text>
            ) : (
              title
            )}
            {count > 0 && (
              <View style={[styles.badge, { backgroundColor: color }]}>
                <Text category="b7" style={styles.count}>
                  {count}
                </Text>
              </View>
            )}
          </Pressable>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: Colors.GRAY_300 },
  // Wider apart, the last one would begin just beyond a small phone's edge.
  tabs: { flexGrow: 1, gap: 16 },
  tab: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    // As much as under it, so that the name stands in the middle.
    borderTopWidth: 2,
    borderTopColor: Colors.TRANSPARENT,
    borderBottomWidth: 2,
    borderBottomColor: Colors.TRANSPARENT,
  },
  selected: { borderBottomColor: Colors.BRAND_PINK_500 },
  disabled: { color: Colors.GRAY_400 },
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 10,
  },
  count: { color: Colors.WHITE },
});
