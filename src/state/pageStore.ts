import { nanoid, type UnknownAction } from '@reduxjs/toolkit';
import { findPagePart, type PageState, pageClosed } from './pages';
import { type AppThunk, type RootState, stateStore } from './store';

/**
 * The store as one page sees it, with the page's own product and listing in place. A page that lists
 * nothing itself, as a product's, knows the listing `below` it, from which it was opened.
 */
export const createPageStore = (id: string, below?: string) => {
  let isOpen = true;
  let isCovered = false;
  const listeners = new Set<() => void>();

  let whole: RootState | undefined;
  let seen = stateStore.getState();
  const getState = (): RootState => {
    const state = stateStore.getState();
    if (state === whole) return seen;
    whole = state;
    const own: PageState = state.pages[id] ?? {};
    const listingBelow = below === undefined ? undefined : state.pages[below]?.search;
    seen = {
      ...state,
      product: own.product ?? state.product,
      search: own.search ?? listingBelow ?? state.search,
    };
    return seen;
  };

  function dispatch<Result>(operation: AppThunk<Result>): Result;
  function dispatch<Action extends UnknownAction>(action: Action): Action;
  function dispatch(action: AppThunk<unknown> | UnknownAction) {
    if (typeof action === 'function') return action(dispatch, getState, undefined);
    if (!findPagePart(action)) return stateStore.dispatch(action);
    // What arrives for a page that has gone concerns nobody.
    return isOpen ? stateStore.dispatch({ ...action, page: id }) : action;
  }

  return {
    id,
    store: {
      ...stateStore,
      dispatch,
      getState,
      subscribe: (listener: () => void) => {
        listeners.add(listener);
        const stop = stateStore.subscribe(() => {
          if (!isCovered) listener();
        });
        return () => {
          listeners.delete(listener);
          stop();
        };
      },
    },
    /** While others cover it, its screen isn't drawn anew. What arrives for it is there afterwards. */
    cover: () => {
      isCovered = true;
    },
    uncover: () => {
      isCovered = false;
      for (const listener of listeners) listener();
    },
    open: () => {
      isOpen = true;
    },
    close: () => {
      isOpen = false;
      stateStore.dispatch(pageClosed(id));
    },
  };
};

type PageStore = ReturnType<typeof createPageStore>;

let begun: PageStore | undefined;

/** For a page whose content is asked for before its screen is there, which then takes it over. */
export const beginPage = (): PageStore => {
  // The one before may never have been opened.
  begun?.close();
  begun = createPageStore(nanoid());
  return begun;
};

export const takePage = (id: string, below?: string): PageStore => {
  if (begun?.id !== id) return createPageStore(id, below);
  const page = begun;
  begun = undefined;
  return page;
};
