import { act, renderHook } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Platform } from 'react-native';
import { fetchPicture } from '@/platform/fetchPicture';
import { useCurrentPage } from '@/screens/Catalogs/CatalogDetail/useCurrentPage';

jest.mock('expo-image', () => ({
  Image: {
    getCachePathAsync: async (uri: string) => (uri === 'stored' ? '/caches/stored' : null),
    prefetch: jest.fn(async () => true),
  },
}));

beforeEach(() => jest.mocked(Image.prefetch).mockClear());

const onIPhone = Platform.OS === 'ios' ? test : test.skip;

onIPhone('a picture that is stored is not downloaded again', async () => {
  fetchPicture('stored');
  fetchPicture('new');
  await new Promise(setImmediate);
  expect(jest.mocked(Image.prefetch).mock.calls).toEqual([['new']]);
});

test('who jumps in a catalog finds the next far page there; who reads on downloads none', async () => {
  jest.useFakeTimers();
  const pages = Array.from({ length: 30 }, (_, page) => ({ uri: `${page}` }));
  const { result } = renderHook(() => useCurrentPage(pages, 100));
  const rest = () => act(() => jest.advanceTimersByTimeAsync(1000));
  await rest();
  for (const page of [1, 2, 3, 13, 14]) {
    act(() => result.current.goTo(page));
    act(() =>
      result.current.follow({ nativeEvent: { contentOffset: { y: page * 100 } } } as never),
    );
    await rest();
  }
  expect(jest.mocked(Image.prefetch).mock.calls.flat()).toEqual(['10', '23', '3']);
  jest.useRealTimers();
});
