import { Image } from 'expo-image';
import { Platform } from 'react-native';
import { fetchPicture } from '@/platform/fetchPicture';

jest.mock('expo-image', () => ({
  Image: {
    getCachePathAsync: async (uri: string) => (uri === 'stored' ? '/caches/stored' : null),
    prefetch: jest.fn(async () => true),
  },
}));

const onIPhone = Platform.OS === 'ios' ? test : test.skip;

onIPhone('a picture that is stored is not downloaded again', async () => {
  fetchPicture('stored');
  fetchPicture('new');
  await new Promise(setImmediate);
  expect(jest.mocked(Image.prefetch).mock.calls).toEqual([['new']]);
});
