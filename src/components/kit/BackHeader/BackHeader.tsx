import { StyleSheet, View } from 'react-native';
import { BackComponent } from '@/components/kit/BackComponent/BackComponent';
import { headerBar, headerEdge } from '@/theme/headerBar';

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
  header: { ...headerBar, ...headerEdge, paddingLeft: 4 },
});
