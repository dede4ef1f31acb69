import { StyleSheet, View } from 'react-native';
import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

const look = { canvas: [36, 36], color: Colors.WHITE } as const;

const PlayMark = areaIcon(
  'M7 4.5v15a1 1 0 0 0 1.5.86l13-7.5a1 1 0 0 0 0-1.72l-13-7.5A1 1 0 0 0 7 4.5z',
  look,
);
const PauseMark = areaIcon('M6 4h4v16H6zM14 4h4v16h-4z', look);

/** Stands in a video's middle and tells what a tap does. */
export const PlayerMark = ({ isPlaying = false }) => (
  <View style={styles.ground}>{isPlaying ? <PauseMark /> : <PlayMark />}</View>
);

const styles = StyleSheet.create({
  ground: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: Colors.BLACK_TRANSPARENT_50,
  },
});
