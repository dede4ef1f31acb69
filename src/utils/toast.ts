import { isIos } from '@/config/constants';
import { whenInSight } from '@/platform/appReturn';
import { speak } from '@/platform/speech';
import { type ToastOptions, toastBoard } from './toastBoard';

/** `isLong`: it stays for as long as its text takes to read. */
export const showToast = ({ isLong, ...toast }: ToastOptions & { isLong?: boolean }): void => {
  const visibilityTime = isLong ? 2000 + 40 * toast.text1.length : 3000;
  // With the phone in her pocket she would never read it.
  whenInSight(() => {
    toastBoard.show({ topOffset: isIos ? 60 : 10, visibilityTime, ...toast });
    speak(toast.text1);
  });
};

export const UNEXPLAINED_FAILURE = 'Hubo un error al obtener la información.';

/** Without a reason, it leaves a failure on screen that says more: what she should do, perhaps. */
export const showToastError = (message?: string): void => {
  const text1 = message || UNEXPLAINED_FAILURE;
  const failure = toastBoard.read('error') ?? text1;
  if (text1 === UNEXPLAINED_FAILURE && failure !== text1) return;
  showToast({ type: 'error', text1 });
};

export const showToastSuccess = (text1: string): void => showToast({ type: 'success', text1 });
