import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { VideoProps } from './videoTypes';

const notFullscreen = { enable: false };

/** A video with the system's controls. It stops while the app is in the background. */
export const Video = ({
  uri,
  poster,
  autoPlay = false,
  backgroundColor,
  label,
  onReady,
  style,
}: VideoProps) => {
  const [hasBegun, setBegun] = useState(autoPlay);
  const player = useVideoPlayer(uri, (created) => {
    if (!autoPlay) return;
    created.muted = true;
    created.loop = true;
    created.play();
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    const size = player.videoTrack?.size;
    if (status === 'readyToPlay') onReady?.(size && size.width / size.height);
    if (status === 'error') onReady?.();
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => isPlaying && setBegun(true));

  return (
    <View style={[{ backgroundColor }, style]} aria-label={label}>
      <VideoView
        player={player}
        contentFit="contain"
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
