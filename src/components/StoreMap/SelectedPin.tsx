import { StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from '@/assets/icons/svg';
import { Colors } from '@/theme/colors';

interface SelectedPinProps {
  /** Called with false once the pin is drawn, so that a phone's map needn't draw it again. */
  setTrackViewChanges?: (isChanging: boolean) => void;
}

/** Where the store is. */
export const SelectedPin = ({ setTrackViewChanges }: SelectedPinProps) => (
  <View style={styles.row} onLayout={() => setTrackViewChanges?.(false)}>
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

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
