import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { lineIcon } from '@/assets/icons/drawing';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface ErrorMessageBannerProps {
  errorMessage: string;
  /** In place of the warning sign. */
  icon?: ReactNode;
  testID?: string;
}

/** What went wrong with a whole form; it stands above the fields. */
export const ErrorMessageBanner = ({ errorMessage, icon, testID }: ErrorMessageBannerProps) => (
  <View style={styles.banner}>
    {icon ?? <Warning width={25} height={25} />}
    <Text category="b12" role="alert" testID={testID} style={styles.message}>
      {errorMessage}
    </Text>
  </View>
);

const Warning = lineIcon(
  'M10.4 4 2.5 17.6A1.9 1.9 0 0 0 4.1 20.5h15.8a1.9 1.9 0 0 0 1.6-2.9L13.6 4a1.9 1.9 0 0 0-3.2 0zM12 9v4.5m0 3.2v.01',
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 16,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.BRAND_RED_400,
    backgroundColor: Colors.BRAND_RED_300,
  },
  message: { flex: 1 },
});
