import { useSyncExternalStore } from 'react';

const listen = (onChange: () => void) => {
  visualViewport?.addEventListener('resize', onChange);
  return () => visualViewport?.removeEventListener('resize', onChange);
};

const isOpen = () =>
  Boolean(document.activeElement?.matches('input, textarea')) &&
  matchMedia('(pointer: coarse)').matches &&
  (visualViewport?.height ?? screen.height) < screen.height * 0.65;

/** No browser tells of the on-screen keyboard, but it takes much of the page's height. */
export const useIsKeyboardOpen = (): boolean => useSyncExternalStore(listen, isOpen);
