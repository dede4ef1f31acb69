import { Directory, File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import { open } from 'react-native-file-viewer-turbo';
import { safeFileName } from './fileNames';
import type { Files } from './filesTypes';
import { hasStoragePermission } from './permissions';
import { openForeignWindow } from './windowTurns';

const PDF = 'application/pdf';
const DOWNLOADS = 'file:///sdcard/Download';
/** In seconds. */
const LONGEST_SILENCE = 60;

export const downloadFile: Files['downloadFile'] = async (
  { name, downloadUrl },
  { onProgress, signal } = {},
) => {
  if (!(await hasStoragePermission())) return { outcome: 'refused' };
  // Only what arrived whole gets the final name, so nobody ever opens half a file.
  const arriving = new File(Paths.cache, `${Date.now()}-${Math.random().toString(36).slice(2)}`);
  const patience = beginPatience(signal);
  try {
    // Android takes no address with a blank.
    const task = File.createDownloadTask(new URL(downloadUrl).href, arriving, {
      headers: { Accept: PDF, 'Content-Type': PDF },
      signal: patience.signal,
      onProgress: ({ bytesWritten, totalBytes }) => {
        patience.renew();
        onProgress?.(totalBytes > 0 ? Math.round((bytesWritten * 100) / totalBytes) : null);
      },
    });
    // Refused requests are failures already. A cancelled download doesn't always end by itself.
    const file = await Promise.race([task.downloadAsync(), abortion(patience.signal)]);
    if (!file?.size) return { outcome: 'failed' };
    const path = await keep(file, safeFileName(name));
    return path ? { outcome: 'saved', path } : { outcome: 'failed' };
  } catch {
    return { outcome: signal?.aborted ? 'cancelled' : 'failed' };
  } finally {
    patience.end();
    if (arriving.exists) arriving.delete();
  }
};

/**
 * Aborts when she cancels, or when nothing more arrives: an iPhone would wait for a connection for days.
 * The seconds are counted one by one, since its downloads go on while the app sleeps.
 */
const beginPatience = (cancelled?: AbortSignal) => {
  const controller = new AbortController();
  const abort = () => controller.abort();
  if (cancelled?.aborted) abort();
  cancelled?.addEventListener('abort', abort);
  let silence = 0;
  const clock = setInterval(() => {
    silence += 1;
    if (silence === LONGEST_SILENCE) abort();
  }, 1000);
  return {
    signal: controller.signal,
    renew: () => {
      silence = 0;
    },
    end: () => clearInterval(clock),
  };
};

const abortion = (signal: AbortSignal) =>
  new Promise<never>((_resolve, reject) => {
    const cancel = () => reject(new Error('Aborted'));
    if (signal.aborted) cancel();
    signal.addEventListener('abort', cancel);
  });

const keep = async (file: File, name: string) => {
  if (Platform.OS === 'ios') {
    const kept = new File(Paths.document, name);
    await file.copy(kept, { overwrite: true });
    return kept.uri;
  }
  // The app may replace its own files, but not those of the same name that others have put there, or
  // that are left from before it was installed anew.
  const folder = new Directory(DOWNLOADS);
  for (const free of [
    name,
    ...[2, 3, 4, 5].map((number) => name.replace(/(\.\w+)?$/, ` (${number})$1`)),
  ]) {
    try {
      folder.createFile(free, PDF);
      const kept = `${DOWNLOADS}/${encodeURI(free)}`;
      await file.copy(new File(kept), { overwrite: true });
      return kept;
    } catch {}
  }
  return null;
};

export const checkFileExistence: Files['checkFileExistence'] = async (path) =>
  new File(path).exists;

export const openFile: Files['openFile'] = async (path) => {
  try {
    await openForeignWindow(() => open(path));
    return true;
  } catch {
    return false;
  }
};

export const shareFile: Files['shareFile'] = async (path, mimeType) => {
  try {
    if (!(await isAvailableAsync())) return false;
    await openForeignWindow(() => shareAsync(path, { mimeType }));
    return true;
  } catch {
    return false;
  }
};

const mayAddPhotos = async () =>
  Platform.OS === 'ios' ? (await requestPermissionsAsync(true)).granted : hasStoragePermission();

export const saveToCameraRoll: Files['saveToCameraRoll'] = async (address) => {
  try {
    if (!(await mayAddPhotos())) return 'refused';
    await Asset.create(address);
    return 'saved';
  } catch {
    return 'failed';
  }
};
