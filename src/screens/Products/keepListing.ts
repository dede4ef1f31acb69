import type { Store, UnknownAction } from '@reduxjs/toolkit';
import { listings } from '@/state/search/searchOperations';
import { listingRestored } from '@/state/search/searchSlice';
import type { RootState } from '@/state/store';

/** The store as one listing sees it: while the listing is covered, it stands still. */
export const keepListing = (store: Store<RootState, UnknownAction>) => {
  let left: { state: RootState; isCurrent: () => boolean } | undefined;
  const listeners = new Set<() => void>();
  return {
    store: {
      ...store,
      getState: () => left?.state ?? store.getState(),
      subscribe: (listener: () => void) => {
        listeners.add(listener);
        const stop = store.subscribe(() => !left && listener());
        return () => {
          listeners.delete(listener);
          stop();
        };
      },
    },
    isReplaced: () => left !== undefined && !left.isCurrent(),
    cover: () => {
      left = { state: store.getState(), isCurrent: listings.watch() };
    },
    uncover: () => {
      const covered = left;
      left = undefined;
      if (covered && !covered.isCurrent()) store.dispatch(listingRestored(covered.state.search));
      for (const listener of listeners) listener();
    },
  };
};
