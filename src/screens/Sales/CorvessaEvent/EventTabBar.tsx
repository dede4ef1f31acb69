import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import type { EventTab } from '@/config/remoteConfig';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface EventTabBarProps {
  tabs: EventTab[];
  selected: number;
  onSelect: (index: number) => void;
}

/** Tabs as wide as their names; more than fit are reached by scrolling. */
export const EventTabBar = ({ tabs, selected, onSelect }: EventTabBarProps) => (
  <ScrollView
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    style={styles.bar}
    contentContainerStyle={styles.tabs}
  >
    {tabs.map(({ key, title, disabled = false }, index) => {
      const isSelected = index === selected;
      const color = disabled ? Colors.GRAY_400 : Colors.GRAY_700;
      return (
        <Pressable
          key={`${key} ${title}`}
          role="tab"
          aria-selected={isSelected}
          disabled={disabled}
          style={[styles.tab, isSelected && styles.selected]}
          onPress={() => onSelect(index)}
        >
          <Text category="b4" style={{ color: isSelected ? Colors.BRAND_PINK_500 : color }}>
            {title}
          </Text>
        </Pressable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  bar: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: Colors.GRAY_300 },
  tabs: { flexGrow: 1, paddingHorizontal: 8 },
  tab: {
    minHeight: TOUCH_TARGET + 4,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 3,
    borderBottomColor: Colors.TRANSPARENT,
  },
  selected: { borderBottomColor: Colors.BRAND_PINK_500 },
});
