import type { Store, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './rootReducer';

/** The store as one screen sees it: it stands still while other screens cover that one. */
export const standStill = (store: Store<RootState, UnknownAction>, isFocused: () => boolean) => {
  let shown = store.getState();
  // While a stack is being opened, none of its screens has the focus yet.
  let wasFocused = false;
  let isCovered = false;
  const listeners = new Set<() => void>();

  const look = () => {
    wasFocused ||= isFocused();
    isCovered ||= wasFocused && !isFocused();
    if (!isCovered) shown = store.getState();
    return shown;
  };

  return {
    store: {
      ...store,
      getState: look,
      subscribe: (listener: () => void) => {
        listeners.add(listener);
        const stop = store.subscribe(() => {
          look();
          if (!isCovered) listener();
        });
        return () => {
          listeners.delete(listener);
          stop();
        };
      },
    },
    /** It has the focus again, and still shows the store as it was. */
    isReturning: () => isCovered && isFocused(),
    uncover: () => {
      isCovered = false;
      // As when it was opened: the focus may come a moment later.
      wasFocused = false;
      look();
      for (const listener of listeners) listener();
    },
  };
};
