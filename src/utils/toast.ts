import Toast from 'react-native-toast-message';
import { isIos } from '@/config/constants';

export interface ToastOptions {
  type: 'success' | 'error' | 'info';
  /** The message. */
  text1: string;
  /** Distance from the top edge. */
  topOffset?: number;
  /** Milliseconds. */
  visibilityTime?: number;
  onHide?: () => void;
}

export const showToast = (options: ToastOptions): void =>
  Toast.show({ topOffset: isIos ? 60 : 10, visibilityTime: 3000, ...options });

export const showToastError = (message?: string): void =>
  showToast({
    type: 'error',
    text1: message || 'Hubo un error al obtener la información.',
  });

export const showToastSuccess = (text1: string): void => showToast({ type: 'success', text1 });
