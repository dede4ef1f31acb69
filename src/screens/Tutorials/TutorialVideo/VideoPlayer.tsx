import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { ChevronLeft } from '@/assets/icons/ChevronLeft';
import { PlayerMark } from '@/assets/icons/PlayerMark';
import { ActivityIndicator } from '@/components/kit/ActivityIndicator/ActivityIndicator';
import { Failure } from '@/components/kit/Message/Failure';
import { Text } from '@/components/kit/Text/Text';
import { Video } from '@/platform/video';
import type { VideoHandle, VideoProgress } from '@/platform/videoTypes';
import { Colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/controlSizes';

const CONTROLS_STAY = 3000;

interface VideoPlayerProps {
  uri: string;
  onBack: () => void;
}

/** A tap anywhere pauses the video or lets it go on. The controls leave when nobody needs them. */
export const VideoPlayer = ({ uri, onBack }: VideoPlayerProps) => {
  const video = useRef<VideoHandle>(null);
  const [progress, setProgress] = useState<VideoProgress>();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [touches, setTouches] = useState(0);
  const [isIdle, setIdle] = useState(false);
  const isPlaying = progress?.isPlaying ?? false;

  // biome-ignore lint/correctness/useExhaustiveDependencies: every touch begins the time anew
  useEffect(() => {
    setIdle(false);
    if (!isPlaying) return;
    const timer = setTimeout(() => setIdle(true), CONTROLS_STAY);
    return () => clearTimeout(timer);
  }, [isPlaying, touches]);

  if (state === 'failed') {
    return (
      <View style={styles.player}>
        <Failure
          title="No pudimos reproducir el video"
          onRetry={() => setState('loading')}
          style={styles.failure}
        />
        <BackButton onPress={onBack} />
      </View>
    );
  }
  return (
    <View style={styles.player}>
      <Video
        ref={video}
        uri={uri}
        label="Tutorial"
        startsAtOnce
        playsInline
        hasControls={false}
        backgroundColor={Colors.BLACK}
        onReady={() => setState('ready')}
        onFailure={() => setState('failed')}
        onProgress={setProgress}
        style={StyleSheet.absoluteFill}
      />
      <Pressable
        role="button"
        aria-label={isPlaying ? 'Pausar' : 'Reproducir'}
        style={[StyleSheet.absoluteFill, styles.ground]}
        onPress={() => {
          setTouches((count) => count + 1);
          video.current?.toggle();
        }}
      >
        {state === 'loading' && <ActivityIndicator color={Colors.WHITE} />}
        {state === 'ready' && !isIdle && <PlayerMark isPlaying={isPlaying} />}
      </Pressable>
      {!isIdle && (
        <>
          <BackButton onPress={onBack} />
          {progress && (
            <SeekBar
              {...progress}
              onSeek={(position) => {
                setTouches((count) => count + 1);
                video.current?.seek(position);
              }}
            />
          )}
        </>
      )}
    </View>
  );
};

const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="button" aria-label="Volver" style={styles.back} onPress={onPress}>
    <ChevronLeft color={Colors.WHITE} />
  </Pressable>
);

interface SeekBarProps extends VideoProgress {
  onSeek: (position: number) => void;
}

const STEP = 5;

const SeekBar = ({ position, duration, onSeek }: SeekBarProps) => {
  const [width, setWidth] = useState(0);
  const within = (seconds: number) => Math.min(Math.max(seconds, 0), duration);
  const left = useRef(0);
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    if (width && duration) onSeek(within(((nativeEvent.pageX - left.current) / width) * duration));
  };
  // Afterwards, Android measures `locationX` from whatever lies under the finger.
  const begin = (event: GestureResponderEvent) => {
    left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
    follow(event);
  };
  const share = duration ? position / duration : 0;
  return (
    <View style={styles.bar}>
      <Text category="b8" style={styles.time}>
        {toClock(position)}
      </Text>
      <View
        accessible
        role="slider"
        aria-label="Avance del video"
        aria-valuemin={0}
        aria-valuemax={Math.round(duration)}
        aria-valuenow={Math.round(position)}
        aria-valuetext={toClock(position)}
        accessibilityActions={seekActions}
        onAccessibilityAction={({ nativeEvent }) =>
          onSeek(within(position + (nativeEvent.actionName === 'increment' ? STEP : -STEP)))
        }
        style={styles.track}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={begin}
        onResponderMove={follow}
      >
        <View pointerEvents="none" style={styles.line}>
          <View style={[styles.played, { width: `${share * 100}%` }]} />
        </View>
      </View>
      <Text category="b8" style={styles.time}>
        {toClock(duration)}
      </Text>
    </View>
  );
};

const seekActions = [{ name: 'increment' }, { name: 'decrement' }];

/** 75 seconds are "1:15". */
const toClock = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

const styles = StyleSheet.create({
  player: { flex: 1, justifyContent: 'center', backgroundColor: Colors.BLACK },
  failure: { flex: 1, backgroundColor: Colors.WHITE },
  ground: { alignItems: 'center', justifyContent: 'center' },
  back: {
    position: 'absolute',
    top: 12,
    left: 12,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOUCH_TARGET / 2,
    backgroundColor: Colors.BLACK_TRANSPARENT_50,
  },
  bar: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: TOUCH_TARGET / 2,
    backgroundColor: Colors.BLACK_TRANSPARENT_50,
  },
  time: { color: Colors.WHITE, fontVariant: ['tabular-nums'] },
  track: { flex: 1, height: TOUCH_TARGET, justifyContent: 'center' },
  line: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: Colors.GRAY_700 },
  played: { height: 4, backgroundColor: Colors.BRAND_PINK_400 },
});
