import { isIos } from '@/config/constants';
import * as files from '@/platform/files';
import type { DownloadableFile, DownloadOptions, DownloadResult } from '@/platform/filesTypes';
import { showToast, showToastError, showToastSuccess } from './toast';

interface FetchFileOptions extends DownloadOptions {
  /** What follows once the file is saved. */
  then?: 'open' | 'share';
  /** Milliseconds until then, so that she can read that the file is saved. */
  delay?: number;
}

const failures = {
  refused: 'Se necesita permiso de almacenamiento para poder descargar el archivo.',
  failed: 'Error en la descarga',
};

/** Saves a document where she finds it again, and tells her how that went. */
export const fetchFile = async (
  file: DownloadableFile,
  { then, delay = 0, ...options }: FetchFileOptions = {},
): Promise<DownloadResult> => {
  const result = await files.downloadFile(file, options);
  if (result.outcome === 'cancelled') {
    showToast({ type: 'info', text1: 'Descarga cancelada' });
    return result;
  }
  if (result.outcome !== 'saved') {
    showToastError(failures[result.outcome]);
    return result;
  }
  showToastSuccess(`Archivo guardado en ${isIos ? 'Documentos' : 'Descargas'}`);
  const next = then && { open: files.openFile, share: files.shareFile }[then];
  if (next) setTimeout(() => void next(result.path), delay);
  return result;
};

/** Offers a saved file to other apps, because she asked for it. */
export const shareFile = async (path: string, type?: string): Promise<void> => {
  if (await files.shareFile(path, type)) return;
  showToastError('No se puede compartir el archivo desde este dispositivo.');
};
