import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { PlayerMark } from '@/assets/icons/PlayerMark';
import type { VideoProps } from './videoTypes';

const notFullscreen = { enable: false };
/** Enough for the first picture. Few videos on a page are ever played. */
const beginningOnly = { preferredForwardBufferDuration: 1 };
const PROGRESS_MS = 250;

/** A video with the system's controls. It stops while the app is in the background. */
export const Video = ({
  uri,
  poster,
  autoPlay = false,
  startsAtOnce = false,
  hasControls = true,
  backgroundColor,
  label,
  onReady,
  onFailure,
  onProgress,
  ref,
  style,
}: VideoProps) => {
  const startsByItself = autoPlay || startsAtOnce;
  const isFollowed = onProgress !== undefined;
  const [isReady, setReady] = useState(false);
  const [isPlaying, setPlaying] = useState(false);
  const [hasBegun, setBegun] = useState(false);
  const player = useVideoPlayer(uri, (created) => {
    // Otherwise iPhones end her music, even for a video without sound.
    created.audioMixingMode = 'auto';
    created.muted = autoPlay;
    // Android would keep the display on for as long as there is a video.
    created.keepScreenOnWhilePlaying = false;
    if (startsByItself) created.play();
    else created.bufferOptions = beginningOnly;
  });
  const report = (isNowPlaying = player.playing, position?: number) =>
    onProgress?.({
      isPlaying: isNowPlaying,
      position: position ?? player.currentTime,
      duration: player.duration,
    });
  const tellReady = () => {
    const size = player.videoTrack?.size;
    setReady(true);
    onReady?.(size && size.width / size.height);
  };
  const update = (isNowPlaying: boolean) => {
    // Told twice, Android would no longer let go of the display when the connection is lost.
    if (player.keepScreenOnWhilePlaying !== isNowPlaying) {
      player.keepScreenOnWhilePlaying = isNowPlaying;
    }
    if (isNowPlaying) {
      player.bufferOptions = {};
      setBegun(true);
    }
    setPlaying(isNowPlaying);
    report(isNowPlaying);
  };
  // An iPhone's player tells of it first and changes then.
  useEventListener(player, 'playingChange', (now) => update(now.isPlaying));
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onFailure?.();
    if (status !== 'readyToPlay') return;
    tellReady();
    // One that starts by itself may have begun before anybody listened.
    update(player.playing);
  });
  // iPhones may learn of its size only now.
  useEventListener(player, 'videoTrackChange', () => {
    if (player.status === 'readyToPlay') tellReady();
  });

  // The player's own reports hold up the thread that draws on iPhones.
  const follow = useEffectEvent(() => report());
  useEffect(() => {
    if (!isFollowed || !isPlaying) return;
    const timer = setInterval(() => follow(), PROGRESS_MS);
    return () => clearInterval(timer);
  }, [isFollowed, isPlaying]);

  useImperativeHandle(ref, () => ({
    toggle: () => {
      if (player.playing) player.pause();
      else if (player.duration > 0 && player.currentTime >= player.duration) player.replay();
      else player.play();
    },
    pause: () => player.pause(),
    seek: (position) => {
      player.currentTime = position;
      // An iPhone is still on its way there.
      report(player.playing, position);
    },
  }));

  return (
    <View style={[{ backgroundColor }, style]} aria-label={label}>
      <VideoView
        player={player}
        contentFit="contain"
        nativeControls={hasControls}
        fullscreenOptions={notFullscreen}
        style={StyleSheet.absoluteFill}
      />
      {poster && !hasBegun && (
        <Pressable
          role="button"
          aria-label="Reproducir"
          style={[StyleSheet.absoluteFill, styles.poster]}
          onPress={() => player.play()}
        >
          <Image source={{ uri: poster }} resizeMode="contain" style={StyleSheet.absoluteFill} />
          {isReady && !startsByItself && <PlayerMark />}
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({ poster: { alignItems: 'center', justifyContent: 'center' } });
