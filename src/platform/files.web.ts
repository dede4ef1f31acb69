import { safeFileName } from './fileNames';
import type { DownloadOptions, Files } from './filesTypes';

/** What was saved lately, to open and share it: a page can't read the downloads folder. */
const saved = new Map<string, File>();
const KEPT = 4;

// Whatever the server calls it, a page of the app's own origin must never run it.
const PDF = 'application/pdf';

export const downloadFile: Files['downloadFile'] = async (
  { name, downloadUrl },
  { onProgress, signal } = {},
) => {
  try {
    const response = await fetch(downloadUrl, { headers: { accept: PDF }, signal });
    if (response.status !== 200) return { outcome: 'failed' };
    const content = await readWithProgress(response, onProgress);
    if (content.size === 0) return { outcome: 'failed' };
    const path = safeFileName(name);
    save(new File([content], path, { type: PDF }));
    return { outcome: 'saved', path };
  } catch {
    return { outcome: signal?.aborted ? 'cancelled' : 'failed' };
  }
};

const readWithProgress = async (response: Response, onProgress: DownloadOptions['onProgress']) => {
  const length = Number(response.headers.get('content-length'));
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let arrived = 0;
  const reader = response.body?.getReader();
  for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
    parts.push(part.value);
    arrived += part.value.length;
    // The length is that of the compressed file, if the server compresses it.
    onProgress?.(length ? Math.min(100, Math.round((arrived * 100) / length)) : null);
  }
  return new Blob(parts);
};

const save = (file: File) => {
  saved.delete(file.name);
  saved.set(file.name, file);
  const [oldest] = saved.keys();
  if (saved.size > KEPT && oldest) saved.delete(oldest);
  withAddress(file, (href) => {
    Object.assign(document.createElement('a'), { href, download: file.name }).click();
  });
};

/** Lends the file an address for as long as a new page needs to load it. */
const withAddress = <Result>(file: File, use: (address: string) => Result): Result => {
  const address = URL.createObjectURL(file);
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
  return use(address);
};

export const checkFileExistence: Files['checkFileExistence'] = async (path) => saved.has(path);

export const openFile: Files['openFile'] = async (path) => {
  const file = saved.get(path);
  // Without a viewer of its own, the browser would save the file a second time.
  if (!file || !navigator.pdfViewerEnabled) return false;
  return withAddress(file, (address) => window.open(address) !== null);
};

export const shareFile: Files['shareFile'] = async (path) => {
  try {
    const data = { files: [saved.get(path) ?? (await readPicture(path))] };
    if (!navigator.canShare?.(data)) return false;
    await navigator.share(data);
    return true;
  } catch (error) {
    // Closing the sheet is an answer, too.
    return error instanceof Error && error.name === 'AbortError';
  }
};

const readPicture = async (address: string) => {
  const content = await (await fetch(address)).blob();
  return new File([content], `corvessa.${content.type.split('/')[1]}`, { type: content.type });
};

/** A browser keeps no photos, so the picture goes where the files are. */
export const saveToCameraRoll: Files['saveToCameraRoll'] = async (address) => {
  try {
    save(await readPicture(address));
    return 'saved';
  } catch {
    return 'failed';
  }
};
