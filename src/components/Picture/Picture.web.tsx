import type { CSSProperties } from 'react';
import type { PictureProps } from './pictureTypes';

/** Fills the box around it, which gives it its size; so nothing moves when it arrives. */
export const Picture = ({ uri, fit = 'contain', isUrgent, onError }: PictureProps) => (
  <img
    src={uri}
    alt=""
    decoding="async"
    draggable={false}
    loading={isUrgent ? 'eager' : 'lazy'}
    style={fit === 'cover' ? covering : fitting}
    onError={onError}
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
