export interface PictureProps {
  uri: string;
  fit?: 'contain' | 'cover';
  /** It lies on another picture, so that its place needs no tint while it loads. */
  isOverlay?: boolean;
  /** Load it at once, also while it isn't on screen. */
  isUrgent?: boolean;
  /** Keep every pixel of it, also those that its box has no room for. */
  isZoomable?: boolean;
  /** Tells the picture's width divided by its height. */
  onLoad?: (proportion: number) => void;
  onError?: () => void;
}
