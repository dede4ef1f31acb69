import { Platform } from 'react-native';
import { downloadFile } from '@/platform/files';
import { files } from './__mocks__/expo-file-system';

const sandbox = process.env.EXPO_PUBLIC_SANDBOX_URL;
const isIos = Platform.OS === 'ios';
const DOWNLOADS = isIos ? 'file:///documents' : 'file:///sdcard/Download';
const list = { name: 'Lista de precios.pdf', downloadUrl: `${sandbox}/price-lists/5/ropa.pdf` };

beforeEach(() => files.clear());

test('a document arrives whole among the downloads, and replaces the one before', async () => {
  const onProgress = jest.fn();
  const path = `${DOWNLOADS}/Lista%20de%20precios.pdf`;
  files.set(path, { size: 3 });
  expect(await downloadFile(list, { onProgress })).toEqual({ outcome: 'saved', path });
  expect(onProgress).toHaveBeenLastCalledWith(100);
  expect([...files.keys()]).toEqual([path]);
  expect(files.get(path)?.size).toBeGreaterThan(1000);
});

// iPhones give every app documents of its own.
(isIos ? test.skip : test)('what other apps have put there stays', async () => {
  const theirs = `${DOWNLOADS}/Lista%20de%20precios.pdf`;
  files.set(theirs, { size: 3, isForeign: true });
  expect(await downloadFile(list)).toEqual({
    outcome: 'saved',
    path: `${DOWNLOADS}/Lista%20de%20precios%20(2).pdf`,
  });
  expect(files.get(theirs)?.size).toBe(3);
});

test('a document whose address has a blank arrives, too', async () => {
  const spaced = { ...list, downloadUrl: `${list.downloadUrl}?de=la tienda` };
  expect(await downloadFile(spaced)).toMatchObject({ outcome: 'saved' });
});

test('without a connection a download fails within a minute', async () => {
  jest.useFakeTimers();
  const download = downloadFile({ ...list, downloadUrl: 'http://127.0.0.1:1/ropa.pdf' });
  await jest.advanceTimersByTimeAsync(61_000);
  jest.useRealTimers();
  expect(await download).toEqual({ outcome: 'failed' });
}, 10_000);

test('what doesn’t arrive leaves nothing behind', async () => {
  const missing = { ...list, downloadUrl: `${sandbox}/price-lists/5/nada.pdf` };
  expect(await downloadFile(missing)).toEqual({ outcome: 'failed' });

  const stop = new AbortController();
  const download = downloadFile(list, { signal: stop.signal });
  stop.abort();
  expect(await download).toEqual({ outcome: 'cancelled' });
  expect([...files.keys()]).toEqual([]);
});
