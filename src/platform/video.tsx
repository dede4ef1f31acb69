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
  const report = () => {
    const { playing, currentTime: position, duration } = player;
    onProgress?.({ isPlaying: playing, position, duration });
  };
  const tellReady = () => {
    const size = player.videoTrack?.size;
    setReady(true);
    onReady?.(size && size.width / size.height);
  };
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') tellReady();
    if (status === 'error') onFailure?.();
  });
  // iPhones may learn of its size only now.
  useEventListener(player, 'videoTrackChange', () => {
    if (player.status === 'readyToPlay') tellReady();
  });
  useEventListener(player, 'playingChange', (now) => {
    player.keepScreenOnWhilePlaying = now.isPlaying;
    if (now.isPlaying) {
      player.bufferOptions = {};
      setBegun(true);
    }
    setPlaying(now.isPlaying);
    report();
  });

  // The player's own reports hold up the thread that draws on iPhones.
  const follow = useEffectEvent(report);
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
    seek: (position) => {
      player.currentTime = position;
      report();
    },
  }));

  return (
    <View style={[{ backgroundColor }, style]} aria-label={label}>
      <VideoView
        player={player}
        contentFit="contain"
        nativeControls={hasControls}
        fullscreenOptions={notFullscreen}
        onFirstFrameRender={() => startsByItself && setBegun(true)}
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
