import { saveToCameraRoll, shareFile } from '@/platform/files';
import { captureScreen } from '@/platform/screenCapture';
import { showToast, showToastError, showToastSuccess } from '@/utils/toast';

const QUALITY = 0.8;

/** Keeps a picture of the screen among her photos, and offers it to other apps. */
export const shareScreen = async (): Promise<void> => {
  const picture = await captureScreen(QUALITY);
  const saving = picture === null ? 'failed' : await saveToCameraRoll(picture);
  if (picture === null || saving === 'failed') {
    showToastError('Ups, la captura de pantalla falló. Por favor, vuelve a intentarlo');
    return;
  }
  const isSaved = saving === 'saved';
  if (isSaved) showToastSuccess('Captura de pantalla guardada en documentos');
  if (await shareFile(picture)) return;
  showToast({
    type: 'info',
    text1: isSaved
      ? 'Guardamos la captura, pero este dispositivo no puede compartirla.'
      : 'No se puede compartir la captura desde este dispositivo.',
  });
};
