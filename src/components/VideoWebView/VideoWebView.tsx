import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Video } from '@/platform/video';
import type { VideoHandle, VideoProgress } from '@/platform/videoTypes';
import { Colors } from '@/theme/colors';
import { useIsInSight } from '@/utils/useIsInSight';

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

/** What still shows at an edge doesn't count. */
const EDGE = 8;
const LOOK_MS = 250;

/**
 * Fills its place with a video of the web shop. With sound, it plays only where it is seen. One that starts
 * by itself waits for her: else it is downloaded at each start, and over before she comes to it.
 */
export const VideoWebView = ({
  embedURI,
  thumbnail,
  backgroundColor = Colors.BACKGROUND,
  autoPlay = false,
  playsInLine,
  accessibilityLabel = 'Video',
  onMeasure,
}: VideoWebViewProps) => {
  const [isReady, setReady] = useState(false);
  const place = useRef<View>(null);
  const video = useRef<VideoHandle>(null);
  const window = useWindowDimensions();
  const isCovered = !useIsInSight();
  const [isAwaited, setAwaited] = useState(autoPlay);

  /** Whether it is seen, or at least such a share of it. */
  const look = (tell: (isSeen: boolean) => void, share = 0) =>
    place.current?.measureInWindow((x, y, width, height) => {
      const across = Math.max(EDGE, share * width);
      const down = Math.max(EDGE, share * height);
      const isAside = x + width < across || x > window.width - across;
      const isAway = y + height < down || y > window.height - down;
      tell(!isCovered && !isAside && !isAway);
    });

  const pauseOutOfSight = ({ isPlaying }: VideoProgress) => {
    if (isPlaying) look((isSeen) => isSeen || video.current?.pause());
  };

  // Its upper edge may lie behind the tabs.
  const beginInSight = useEffectEvent(() => look((isSeen) => isSeen && setAwaited(false), 0.5));
  useEffect(() => {
    if (!isAwaited || isCovered) return;
    beginInSight();
    const timer = setInterval(() => beginInSight(), LOOK_MS);
    return () => clearInterval(timer);
  }, [isAwaited, isCovered]);

  return (
    <View ref={place} style={styles.place}>
      {isAwaited && thumbnail && (
        // As the video's own poster, which is there at once then.
        <Image source={{ uri: thumbnail }} resizeMode="contain" style={StyleSheet.absoluteFill} />
      )}
      {!isAwaited && (
        <Video
          ref={video}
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
          onProgress={autoPlay ? undefined : pauseOutOfSight}
          style={StyleSheet.absoluteFill}
        />
      )}
      {!isAwaited && !isReady && (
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
