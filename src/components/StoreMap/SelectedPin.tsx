import { StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

/** Its tip stands on the middle of what it lies in. */
export const SelectedPin = () => (
  <View style={styles.row}>
    <Svg width={34} height={46} viewBox="0 0 34 46">
      <Path
        d="M17 45C17 45 2 29 2 17a15 15 0 0 1 30 0c0 12-15 28-15 28z"
        fill={Colors.BRAND_PINK_500}
        stroke={Colors.WHITE}
        strokeWidth={2}
      />
      <Circle cx={17} cy={17} r={6} fill={Colors.WHITE} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: '50%',
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
