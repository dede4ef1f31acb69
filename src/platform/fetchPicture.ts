import { Image } from 'expo-image';
import { Platform } from 'react-native';
import type { FetchPicture } from './fetchPictureTypes';

export const fetchPicture: FetchPicture = (uri) => {
  fetchOnce(uri).catch(() => {});
};

const fetchOnce = async (uri: string) => {
  // iPhones would download what they have stored.
  if (Platform.OS === 'ios' && (await Image.getCachePathAsync(uri))) return;
  await Image.prefetch(uri);
};
