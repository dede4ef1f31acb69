import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { type CachedValue, type CacheState, cacheInitialState } from './cacheInitialState';

/** A copy that may be changed: the store's drafts don't know maps. */
const copy = (state: CacheState) => new Map(original(state)?.cache);

const cacheSlice = createSlice({
  name: 'cache',
  initialState: cacheInitialState,
  reducers: {
    setItem: (state, { payload }: PayloadAction<{ key: string; value: CachedValue }>) => ({
      cache: copy(state).set(payload.key, payload.value),
    }),
    removeItem: (state, { payload }: PayloadAction<{ key: string }>) => {
      const cache = copy(state);
      cache.delete(payload.key);
      return { cache };
    },
    clearAll: () => cacheInitialState,
  },
});

export const { setItem, removeItem, clearAll } = cacheSlice.actions;
export const cacheReducer = cacheSlice.reducer;
