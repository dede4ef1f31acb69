import { isIos } from '@/config/constants';
import { speak } from '@/platform/speech';
import { type ToastOptions, toastBoard } from './toastBoard';

const USUAL_MS = 3000;

export const showToast = (options: ToastOptions): void => {
  toastBoard.show({ topOffset: isIos ? 60 : 10, visibilityTime: USUAL_MS, ...options });
  speak(options.text1);
};

export const UNEXPLAINED_FAILURE = 'Hubo un error al obtener la información.';

export const showToastError = (message?: string, visibilityTime = USUAL_MS): void =>
  showToast({ type: 'error', text1: message || UNEXPLAINED_FAILURE, visibilityTime });

export const showToastSuccess = (text1: string): void => showToast({ type: 'success', text1 });
