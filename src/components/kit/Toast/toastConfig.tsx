import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckCircle } from '@/assets/icons/CheckCircle';
import { Info } from '@/assets/icons/Info';
import { XCircle } from '@/assets/icons/XCircle';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';
import { textCategories } from '@/theme/textCategories';
import type { ToastOptions } from '@/utils/toastBoard';

type Renderer = (toast: Pick<ToastOptions, 'text1'>) => ReactElement;

const toast =
  (backgroundColor: string, Icon: typeof CheckCircle, color: string): Renderer =>
  ({ text1 }) => (
    <View role="alert" style={[styles.box, { backgroundColor }]}>
      <Icon width={20} height={20} color={color} />
      <Text style={styles.text}>{text1}</Text>
    </View>
  );

/** How the toast host draws each type. */
export const toastConfig: Record<ToastOptions['type'], Renderer> = {
  success: toast(Colors.BRAND_GREEN_300, CheckCircle, Colors.BRAND_GREEN_700),
  error: toast(Colors.BRAND_RED_300, XCircle, Colors.TEXT_BLACK_500),
  info: toast(Colors.BRAND_YELLOW_300, Info, Colors.TEXT_BLACK_500),
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 18,
    borderRadius: 8,
  },
  text: {
    ...textCategories.b5,
    flexShrink: 1,
    marginHorizontal: 12,
    color: Colors.TEXT_BLACK_500,
  },
});
