import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { CloseButton } from '@/components/kit/CloseButton/CloseButton';
import { Text } from '@/components/kit/Text/Text';
import { Colors } from '@/theme/colors';

interface DownloadProgressProps {
  /** In percent; null while nobody knows how long the file is. */
  progress: number | null;
  onCancel: () => void;
}

/** How far a download has come, and the way to stop it. */
export const DownloadProgress = ({ progress, onCancel }: DownloadProgressProps) => (
  <View style={styles.progress}>
    <View
      accessible
      role="progressbar"
      aria-label="Descarga"
      aria-valuenow={progress ?? undefined}
      style={styles.progress}
    >
      {progress !== null && (
        <Text category="b12" style={styles.percent}>
          {`${progress}%`}
        </Text>
      )}
      <ActivityIndicator size={5} />
    </View>
    <CloseButton
      label="Cancelar descarga"
      iconSize={12}
      hitSlop={16}
      testID="cancelDownloadID"
      onPress={onCancel}
    />
  </View>
);

const styles = StyleSheet.create({
  progress: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Its digits don't push the rest about.
  percent: {
    minWidth: 38,
    textAlign: 'right',
    fontVariant: ['tabular-nums'],
    color: Colors.GRAY_800,
  },
});
