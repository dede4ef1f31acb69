import { useState } from 'react';
import type { DownloadableFile, DownloadResult } from '@/platform/filesTypes';
import { fetchFile } from './fetchFile';

/**
 * The download that a screen offers, one at a time. It goes on when the screen closes.
 *
 *   const { downloading, progress, handleDownload, cancel } = useDownload('share');
 *   const result = await handleDownload({ name, downloadUrl });
 *   if (result?.outcome === 'saved') …
 */
export const useDownload = (then?: 'open' | 'share', delay?: number) => {
  const [running, setRunning] = useState<AbortController>();
  const [progress, setProgress] = useState<number | null>(0);

  /** Nothing while another download still runs. */
  const handleDownload = async (file: DownloadableFile): Promise<DownloadResult | undefined> => {
    if (running) return;
    const controller = new AbortController();
    setRunning(controller);
    setProgress(0);
    const { signal } = controller;
    const result = await fetchFile(file, { then, delay, signal, onProgress: setProgress });
    setRunning(undefined);
    return result;
  };

  return {
    downloading: running !== undefined,
    /** In percent; null while nobody knows how long the file is. */
    progress,
    handleDownload,
    cancel: () => running?.abort(),
  };
};
