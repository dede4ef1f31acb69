export interface PictureProps {
  uri: string;
  fit?: 'contain' | 'cover';
  /** Load it at once, also while it isn't on screen. */
  isUrgent?: boolean;
  onError?: () => void;
}
