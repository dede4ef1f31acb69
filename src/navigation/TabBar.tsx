import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/theme/colors';

export const TabBar = ({ state, descriptors, navigation }: BottomTabBarProps) => (
  <View style={styles.bar} role="tablist">
    {state.routes.map((route, index) => {
      const focused = index === state.index;
      const label = descriptors[route.key]?.options.title ?? route.name;
      return (
        <Pressable
          key={route.key}
          role="tab"
          aria-label={label}
          aria-selected={focused}
          style={[styles.tab, focused && styles.focusedTab]}
          onPress={() => navigation.navigate(route.name)}
        >
          <Text style={[styles.label, focused && styles.focusedLabel]}>{label}</Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: 65,
    flexDirection: 'row',
    backgroundColor: Colors.WHITE,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.GRAY_300,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 2,
    borderTopColor: 'transparent',
  },
  focusedTab: { borderTopColor: Colors.BRAND_PINK_500 },
  label: { fontSize: 12, color: Colors.GRAY_800 },
  focusedLabel: { color: Colors.BRAND_PINK_500 },
});
