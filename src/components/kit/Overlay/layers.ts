import { useEffect, useSyncExternalStore } from 'react';

let layers = 0;
const listeners = new Set<() => void>();

const change = (by: number) => {
  layers += by;
  for (const listener of listeners) listener();
};

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Called by what lies over the whole app, for as long as it does. */
export const useLayer = (): void =>
  useEffect(() => {
    change(1);
    return () => change(-1);
  }, []);

/** Whether anything lies over the app, whoever opened it. */
export const useIsCovered = (): boolean => useSyncExternalStore(listen, () => layers > 0);
