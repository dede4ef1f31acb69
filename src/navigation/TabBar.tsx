import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { isTablet } from '@/platform/deviceInfo';
import { Colors } from '@/theme/colors';
import { TAB_BAR_HEIGHT } from '@/theme/controlSizes';
import { useIsKeyboardOpen } from '@/utils/useIsKeyboardOpen';
import { type ShopTab, useShopTabs } from './shopTabs';

/** From here on a label has room beside its icon. */
const WIDE = 768;

interface TabBarProps {
  openTab: string | undefined;
  onPress?: (name: ShopTab['name']) => void;
}

/** The same bar on phones and in browsers. */
export const TabBar = ({ openTab, onPress }: TabBarProps) => {
  const tabs = useShopTabs();
  const isWide = useWindowDimensions().width >= WIDE;
  if (useIsKeyboardOpen()) return null;

  return (
    <View style={styles.bar} role="tablist">
      {tabs.map(({ name, title, drawIcon }) => {
        const focused = name === openTab;
        const color = focused ? Colors.BRAND_PINK_500 : Colors.GRAY_800;
        const label = (
          <Text category="b12" style={[isWide ? styles.beside : styles.beneath, { color }]}>
            {title}
          </Text>
        );
        return (
          <Pressable
            key={name}
            role="tab"
            aria-label={title}
            aria-selected={focused}
            style={styles.tab}
            onPress={() => onPress?.(name)}
          >
            <View style={[styles.icon, !isTablet() && styles.phoneIcon, focused && styles.focused]}>
              {drawIcon({ focused, color })}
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
    height: TAB_BAR_HEIGHT,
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
