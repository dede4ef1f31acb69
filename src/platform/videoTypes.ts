import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  uri: string;
  /** Shown until the video plays. */
  poster?: string;
  /** Starts by itself, without sound. */
  autoPlay?: boolean;
  /** Plays where it stands. Otherwise an iPhone's browser opens it over the whole screen. */
  playsInline?: boolean;
  backgroundColor?: string;
  /** What it shows, for screen readers. */
  label: string;
  /** Called when the video can play, with its width divided by its height; without it when it never will. */
  onReady?: (proportion?: number) => void;
  style?: StyleProp<ViewStyle>;
}
