import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** How far a video is, in seconds. */
export interface VideoProgress {
  isPlaying: boolean;
  position: number;
  /** 0 until it is known. */
  duration: number;
}

export interface VideoHandle {
  /** Pauses, or goes on; a video that has ended begins anew. */
  toggle: () => void;
  pause: () => void;
  seek: (position: number) => void;
}

export interface VideoProps {
  uri: string;
  /** Shown until the video plays. */
  poster?: string;
  /** Starts by itself, without sound. */
  autoPlay?: boolean;
  /** Starts by itself, with sound. */
  startsAtOnce?: boolean;
  /** false where the app draws its own. */
  hasControls?: boolean;
  /** Plays where it stands. Otherwise an iPhone's browser opens it over the whole screen. */
  playsInline?: boolean;
  backgroundColor?: string;
  /** What it shows, for screen readers. */
  label: string;
  /** It can play. Its width divided by its height may be told only later, with another call. */
  onReady?: (proportion?: number) => void;
  /** It can't be played. */
  onFailure?: () => void;
  onProgress?: (progress: VideoProgress) => void;
  ref?: Ref<VideoHandle>;
  style?: StyleProp<ViewStyle>;
}
