import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/kit/Text/Text';
import { Touchable } from '@/components/kit/Touchable/Touchable';
import { OUTLET_LINK } from '@/config/buildSettings';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

interface HomeQuickActionsProps {
  openAppGuide: () => void;
  handleSearch: (link: string) => void;
}

export const HomeQuickActions = ({ openAppGuide, handleSearch }: HomeQuickActionsProps) => (
  <View style={styles.row}>
    <PillButton
      label="Conoce tu app"
      onPress={() => {
        openAppGuide();
        report('know_your_app');
      }}
    />
    <PillButton
      label="Outlet de productos"
      color="orange"
      onPress={() => {
        handleSearch(OUTLET_LINK);
        report('outlet_app');
      }}
    />
  </View>
);

const report = (event: string) => {
  const log = async () => (await import('@/utils/analytics')).logAnalyticsEvent(event);
  void log().catch(() => {});
};

interface PillButtonProps {
  label: string;
  color?: '' | 'orange';
  onPress: () => void;
}

const PillButton = ({ label, color = '', onPress }: PillButtonProps) => (
  <Touchable
    role="button"
    style={[styles.pill, color === 'orange' && styles.orange]}
    onPress={onPress}
  >
    <Text
      category="b9"
      numberOfLines={1}
      style={[styles.label, color === 'orange' && styles.white]}
    >
      {label}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: Colors.WHITE,
    // Over the content below, but not over a credit offer, which has a shadow of its own.
    zIndex: 2,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.12)',
  },
  pill: {
    flexGrow: 1,
    flexShrink: 1,
    maxWidth: 240,
    minHeight: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    // They grow into the room that there is; both texts fit the smallest phones.
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: Colors.GRAY_400,
  },
  orange: { backgroundColor: Colors.BRAND_RED_400 },
  label: { color: Colors.BRAND_BLUE_500 },
  white: { color: Colors.WHITE },
});
