import { isIos } from '@/config/constants';
import { speak } from '@/platform/speech';
import { type ToastOptions, toastBoard } from './toastBoard';

export const showToast = (options: ToastOptions): void => {
  toastBoard.show({ topOffset: isIos ? 60 : 10, visibilityTime: 3000, ...options });
  speak(options.text1);
};

export const UNEXPLAINED_FAILURE = 'Hubo un error al obtener la información.';

export const showToastError = (message?: string): void =>
  showToast({ type: 'error', text1: message || UNEXPLAINED_FAILURE });

export const showToastSuccess = (text1: string): void => showToast({ type: 'success', text1 });
