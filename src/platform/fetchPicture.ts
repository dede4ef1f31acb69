import { Image } from 'expo-image';
import type { FetchPicture } from './fetchPictureTypes';

export const fetchPicture: FetchPicture = (uri) => {
  void Image.prefetch(uri).catch(() => {});
};
