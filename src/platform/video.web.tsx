import {
  type CSSProperties,
  type SyntheticEvent,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import { View } from 'react-native';
import type { VideoProps } from './videoTypes';

/** A video with the browser's controls. It stops while the page is in the background. */
export const Video = ({
  uri,
  poster,
  autoPlay = false,
  startsAtOnce = false,
  hasControls = true,
  playsInline = false,
  backgroundColor,
  label,
  onReady,
  onFailure,
  onProgress,
  ref,
  style,
}: VideoProps) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const stop = () => document.hidden && video.current?.pause();
    document.addEventListener('visibilitychange', stop);
    return () => document.removeEventListener('visibilitychange', stop);
  }, []);

  useImperativeHandle(ref, () => ({
    toggle: () => {
      // A browser may refuse; then nothing has changed.
      if (video.current?.paused) video.current.play().catch(() => {});
      else video.current?.pause();
    },
    pause: () => video.current?.pause(),
    seek: (position) => {
      if (video.current) video.current.currentTime = position;
    },
  }));

  const report = ({ currentTarget: shown }: SyntheticEvent<HTMLVideoElement>) =>
    onProgress?.({
      isPlaying: !shown.paused && !shown.ended,
      position: shown.currentTime,
      duration: Number.isFinite(shown.duration) ? shown.duration : 0,
    });

  return (
    <View style={style}>
      <video
        ref={video}
        src={uri}
        poster={poster}
        autoPlay={autoPlay || startsAtOnce}
        muted={autoPlay}
        playsInline={playsInline}
        controls={hasControls}
        controlsList="nofullscreen nodownload noremoteplayback"
        disablePictureInPicture
        preload="metadata"
        aria-label={label}
        style={{ ...filling, backgroundColor }}
        onPlay={report}
        onPause={report}
        onEnded={report}
        onTimeUpdate={report}
        onLoadedMetadata={({ currentTarget: { videoWidth, videoHeight } }) =>
          onReady?.(videoWidth / videoHeight || undefined)
        }
        onError={onFailure}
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
