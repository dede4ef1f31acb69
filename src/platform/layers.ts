import { useEffect, useSyncExternalStore } from 'react';
import { beginPlace } from './doubleTap';

let layers = 0;
const listeners = new Set<() => void>();

const change = (by: number) => {
  layers += by;
  beginPlace();
  for (const listener of listeners) listener();
};

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Called by what opens over the whole app. Answers how to tell that it has closed. */
export const openLayer = (): (() => void) => {
  change(1);
  return () => change(-1);
};

/** For a component that lies over the whole app for as long as it is there. */
export const useLayer = (isOpen = true): void =>
  useEffect(() => (isOpen ? openLayer() : undefined), [isOpen]);

/** Whether anything lies over the app, whoever opened it. */
export const isCovered = (): boolean => layers > 0;
export const useIsCovered = (): boolean => useSyncExternalStore(listen, isCovered);
