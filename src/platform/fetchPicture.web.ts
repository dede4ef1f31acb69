import type { FetchPicture } from './fetchPictureTypes';

export const fetchPicture: FetchPicture = (uri) => {
  if (typeof Image === 'undefined') return;
  const picture = new Image();
  picture.fetchPriority = 'high';
  picture.src = uri;
};
