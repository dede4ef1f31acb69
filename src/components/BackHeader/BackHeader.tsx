import { StyleSheet, View } from 'react-native';
import { BackComponent } from '@/components/BackComponent/BackComponent';
import { Colors } from '@/theme/colors';

interface BackHeaderProps {
  navigation: { goBack: () => void };
  title?: string;
}

/** For screens that learn their title only when they open; it looks like every other header. */
export const BackHeader = (props: BackHeaderProps) => (
  <View style={styles.header} role="banner">
    <BackComponent {...props} />
  </View>
);

const styles = StyleSheet.create({
  header: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.GRAY_400,
  },
});
