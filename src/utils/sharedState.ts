import { useSyncExternalStore } from 'react';

/** What several places show at once, and each of them may change. */
export const createSharedState = <State>(first: State) => {
  let state = first;
  const listeners = new Set<() => void>();
  return {
    get: (): State => state,
    set: (next: State): void => {
      state = next;
      for (const listener of listeners) listener();
    },
    listen: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
};

export const useSharedState = <State>({
  listen,
  get,
}: ReturnType<typeof createSharedState<State>>): State => useSyncExternalStore(listen, get);
