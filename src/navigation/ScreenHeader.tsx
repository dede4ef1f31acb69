import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type {
  NativeStackNavigationOptions,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/theme/colors';

interface Props {
  options: NativeStackNavigationOptions;
  route: RouteProp<ParamListBase>;
  navigation: NativeStackNavigationProp<ParamListBase>;
  canGoBack: boolean;
}

/** The browser's screen header: what a screen puts left and right, and its title between them. */
export const ScreenHeader = ({ options, canGoBack }: Props) => {
  const side = { canGoBack, tintColor: Colors.TEXT_BLACK_500 };
  return (
    <View style={[styles.header, options.headerStyle]} role="banner">
      {options.headerLeft?.(side)}
      <View style={styles.middle}>
        {typeof options.headerTitle === 'function' ? (
          options.headerTitle({ children: options.title ?? '' })
        ) : (
          <Text style={styles.title} numberOfLines={1}>
            {options.headerTitle ?? options.title}
          </Text>
        )}
      </View>
      {options.headerRight?.(side)}
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.GRAY_300,
  },
  middle: { flex: 1, paddingHorizontal: 12 },
  title: { fontSize: 16, color: Colors.TEXT_BLACK_500 },
});
