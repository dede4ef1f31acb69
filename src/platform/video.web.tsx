import { type CSSProperties, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { VideoProps } from './videoTypes';

/** A video with the browser's controls. It stops while the page is in the background. */
export const Video = ({
  uri,
  poster,
  autoPlay = false,
  playsInline = false,
  backgroundColor,
  label,
  onReady,
  style,
}: VideoProps) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const stop = () => document.hidden && video.current?.pause();
    document.addEventListener('visibilitychange', stop);
    return () => document.removeEventListener('visibilitychange', stop);
  }, []);

  return (
    <View style={style}>
      <video
        ref={video}
        src={uri}
        poster={poster}
        autoPlay={autoPlay}
        muted={autoPlay}
        loop={autoPlay}
        playsInline={playsInline}
        controls
        controlsList="nofullscreen nodownload noremoteplayback"
        disablePictureInPicture
        preload="metadata"
        aria-label={label}
        style={{ ...filling, backgroundColor }}
        onLoadedMetadata={({ currentTarget: { videoWidth, videoHeight } }) =>
          onReady?.(videoWidth / videoHeight || undefined)
        }
        onError={() => onReady?.()}
      />
    </View>
  );
};

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'contain',
};
