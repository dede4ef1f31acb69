import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Video } from '@/platform/video';
import { Colors } from '@/theme/colors';

interface VideoWebViewProps {
  embedURI: string;
  thumbnail?: string;
  backgroundColor?: string;
  autoPlay?: boolean;
  playsInLine?: boolean;
  accessibilityLabel?: string;
  /** Told the video's width divided by its height. */
  onMeasure?: (proportion: number) => void;
}

/** Fills its place with a video of the web shop. */
export const VideoWebView = ({
  embedURI,
  thumbnail,
  backgroundColor = Colors.BACKGROUND,
  autoPlay,
  playsInLine,
  accessibilityLabel = 'Video',
  onMeasure,
}: VideoWebViewProps) => {
  const [isReady, setReady] = useState(false);
  return (
    <View style={styles.place}>
      <Video
        uri={embedURI}
        poster={thumbnail}
        autoPlay={autoPlay}
        playsInline={playsInLine}
        backgroundColor={backgroundColor}
        label={accessibilityLabel}
        onReady={(proportion) => {
          setReady(true);
          if (proportion) onMeasure?.(proportion);
        }}
        onFailure={() => setReady(true)}
        style={StyleSheet.absoluteFill}
      />
      {!isReady && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.waiting]}>
          <ActivityIndicator color={Colors.BRAND_PINK_700} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
