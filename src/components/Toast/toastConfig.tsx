import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { ToastConfig } from 'react-native-toast-message';
import { screenWidth } from '@/config/constants';
import { Colors } from '@/theme/colors';

const CHECK = 'M7.5 12.5l3 3 6-6.5';
const CROSS = 'M8.5 8.5l7 7M15.5 8.5l-7 7';
const INFORMATION = 'M12 11v5.5M12 7.5v.1';

const toast =
  (backgroundColor: string, sign: string, color: string): ToastConfig[string] =>
  ({ text1 }) => (
    <View role="alert" style={[styles.box, { backgroundColor }]}>
      <Svg
        width={20}
        height={20}
        viewBox="0 0 24 24"
        fill="none"
        stroke={color}
        strokeWidth={2}
        style={styles.icon}
      >
        <Circle cx={12} cy={12} r={10} />
        <Path d={sign} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
      <Text style={styles.text}>{text1}</Text>
    </View>
  );

/** How the toast host draws each type. */
export const toastConfig: ToastConfig = {
  success: toast(Colors.BRAND_GREEN_300, CHECK, Colors.BRAND_GREEN_700),
  error: toast(Colors.BRAND_RED_300, CROSS, Colors.TEXT_BLACK_500),
  info: toast(Colors.BRAND_YELLOW_300, INFORMATION, Colors.TEXT_BLACK_500),
};

const styles = StyleSheet.create({
  box: {
    width: screenWidth - 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 18,
    borderRadius: 8,
  },
  icon: { flexShrink: 0 },
  text: {
    flexShrink: 1,
    marginHorizontal: 12,
    fontSize: 16,
    color: Colors.TEXT_BLACK_500,
  },
});
