import type { CSSProperties } from 'react';
import { Colors } from '@/theme/colors';
import type { PictureProps } from './pictureTypes';

/** Fills the box around it, which gives it its size; so nothing moves when it arrives. */
export const Picture = ({
  uri,
  fit = 'contain',
  isOverlay,
  isUrgent,
  onLoad,
  onError,
}: PictureProps) => (
  <img
    src={uri}
    alt=""
    decoding="async"
    draggable={false}
    loading={isUrgent ? 'eager' : 'lazy'}
    fetchPriority={isUrgent ? 'high' : 'auto'}
    style={{ ...filling, objectFit: fit, backgroundColor: isOverlay ? undefined : Colors.GRAY_100 }}
    onLoad={({ currentTarget: picture }) => {
      picture.style.visibility = '';
      picture.style.backgroundColor = '';
      if (!isUrgent) picture.animate({ opacity: [0, 1] }, 150);
      onLoad?.(picture.naturalWidth / picture.naturalHeight);
    }}
    onError={({ currentTarget: picture }) => {
      // Rather its empty place than the browser's sign for a broken picture.
      picture.style.visibility = 'hidden';
      onError?.();
    }}
  />
);

const filling: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
};
