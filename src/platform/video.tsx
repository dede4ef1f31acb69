import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { VideoProps } from './videoTypes';

const notFullscreen = { enable: false };
/** Enough for the first picture. Few videos on a page are ever played. */
const beginningOnly = { preferredForwardBufferDuration: 1 };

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
  onProgress,
  ref,
  style,
}: VideoProps) => {
  const startsByItself = autoPlay || startsAtOnce;
  const [hasBegun, setBegun] = useState(startsByItself);
  const player = useVideoPlayer(uri, (created) => {
    created.muted = autoPlay;
    // Android would keep the display on for as long as there is a video.
    created.keepScreenOnWhilePlaying = false;
    if (onProgress) created.timeUpdateEventInterval = 0.25;
    if (startsByItself) created.play();
    else created.bufferOptions = beginningOnly;
  });
  const report = () => {
    const { playing: isPlaying, currentTime: position, duration } = player;
    onProgress?.({ isPlaying, position, duration });
  };
  useEventListener(player, 'timeUpdate', report);
  useEventListener(player, 'statusChange', ({ status }) => {
    const size = player.videoTrack?.size;
    if (status === 'readyToPlay') onReady?.(size && size.width / size.height);
    if (status === 'error') onReady?.();
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    player.keepScreenOnWhilePlaying = isPlaying;
    if (isPlaying) {
      player.bufferOptions = {};
      setBegun(true);
    }
    report();
  });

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
        style={StyleSheet.absoluteFill}
      />
      {poster && !hasBegun && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Image source={{ uri: poster }} resizeMode="contain" style={StyleSheet.absoluteFill} />
        </View>
      )}
    </View>
  );
};
