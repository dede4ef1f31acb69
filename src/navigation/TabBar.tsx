import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/components/Text/Text';
import { isTablet } from '@/platform/deviceInfo';
import { Colors } from '@/theme/colors';
import { useIsKeyboardOpen } from './keyboardOpen';

/** From here on a label has room beside its icon. */
const WIDE = 768;

/** The same bar on phones and in browsers; each tab's label and icon come from its options. */
export const TabBar = ({ state, descriptors, navigation }: BottomTabBarProps) => {
  const isWide = useWindowDimensions().width >= WIDE;
  if (useIsKeyboardOpen()) return null;

  const press = (key: string, name: string, isFocused: boolean) => {
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: key,
      canPreventDefault: true,
    });
    if (defaultPrevented) return;
    // The open tab goes back to its first screen, which bears its name; a link may have begun deeper.
    navigation.navigate(name, isFocused ? { screen: name, pop: true } : undefined);
  };

  return (
    <View style={styles.bar} role="tablist">
      {state.routes.map(({ key, name }, index) => {
        const focused = index === state.index;
        const color = focused ? Colors.BRAND_PINK_500 : Colors.GRAY_600;
        const { title, tabBarIcon } = descriptors[key]?.options ?? {};
        const label = (
          <Text category="b12" style={[isWide ? styles.beside : styles.beneath, { color }]}>
            {title}
          </Text>
        );
        return (
          <Pressable
            key={key}
            role="tab"
            aria-label={title}
            aria-selected={focused}
            style={styles.tab}
            onPress={() => press(key, name, focused)}
          >
            <View style={[styles.icon, !isTablet() && styles.phoneIcon, focused && styles.focused]}>
              {tabBarIcon?.({ focused, color, size: 20 })}
              {isWide && label}
            </View>
            {!isWide && label}
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    height: 65,
    flexDirection: 'row',
    backgroundColor: Colors.WHITE,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.GRAY_400,
  },
  tab: { flex: 1, alignItems: 'center' },
  icon: {
    flex: 1,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 2,
    borderTopColor: Colors.TRANSPARENT,
  },
  phoneIcon: { width: '60%', paddingTop: 8 },
  focused: { borderTopColor: Colors.BRAND_PINK_500 },
  beneath: { marginBottom: 6, textAlign: 'center' },
  beside: { marginLeft: 20, marginTop: 3, textAlign: 'center' },
});
