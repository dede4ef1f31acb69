export interface PictureProps {
  uri: string;
  fit?: 'contain' | 'cover';
  /** Load it at once, also while it isn't on screen. */
  isUrgent?: boolean;
  /** Tells the picture's width divided by its height. */
  onLoad?: (proportion: number) => void;
  onError?: () => void;
}
