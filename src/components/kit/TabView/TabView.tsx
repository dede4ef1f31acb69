import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Tab, Tabs } from '@/components/kit/Tabs/Tabs';
import { TabPanels } from './TabPanels';

interface TabViewProps {
  tabs: (Tab & { content: ReactNode })[];
  /** The place of the chosen one. */
  selected: number;
  /** Called when another tab is pressed, and when its panel has been swiped into sight. */
  onSelect: (index: number) => void;
  isOverColumn?: boolean;
  /** It fills its place, or else is as high as this says: inside a page that scrolls it has to. */
  style?: StyleProp<ViewStyle>;
}

/**
 * Tabs over panels that a finger swipes from one to the next. A panel is drawn when it first comes
 * into sight, and stays.
 */
export const TabView = ({
  tabs,
  selected,
  onSelect,
  isOverColumn,
  style = styles.filling,
}: TabViewProps) => (
  <View style={style}>
    <Tabs tabs={tabs} selected={selected} onSelect={onSelect} isOverColumn={isOverColumn} />
    <TabPanels panels={tabs} selected={selected} onSelect={onSelect} />
  </View>
);

const styles = StyleSheet.create({ filling: { flex: 1 } });
