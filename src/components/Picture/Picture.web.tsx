import type { CSSProperties } from 'react';
import type { PictureProps } from './pictureTypes';

/** Fills the box around it, which gives it its size; so nothing moves when it arrives. */
export const Picture = ({ uri, fit = 'contain', isUrgent, onLoad, onError }: PictureProps) => (
  <img
    src={uri}
    alt=""
    decoding="async"
    draggable={false}
    loading={isUrgent ? 'eager' : 'lazy'}
    fetchPriority={isUrgent ? 'high' : 'auto'}
    style={fit === 'cover' ? covering : fitting}
    onLoad={({ currentTarget: picture }) => {
      picture.style.visibility = '';
      onLoad?.(picture.naturalWidth / picture.naturalHeight);
    }}
    onError={({ currentTarget: picture }) => {
      // Rather its empty place than the browser's sign for a broken picture.
      picture.style.visibility = 'hidden';
      onError?.();
    }}
  />
);

const fitting: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  objectFit: 'contain',
};
const covering: CSSProperties = { ...fitting, objectFit: 'cover' };
