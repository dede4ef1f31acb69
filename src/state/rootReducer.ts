import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { initialStates, type RootState } from './initialStates';
import { findReducer } from './joinStore';

export type { RootState } from './initialStates';

const keys = Object.keys(initialStates) as (keyof RootState)[];

const reduceSlices = (state: Partial<RootState>, action: UnknownAction): RootState => {
  const next = { ...initialStates };
  let isChanged = false;
  const reduce = <Key extends keyof RootState>(key: Key) => {
    const before: RootState[Key] = state[key] ?? initialStates[key];
    next[key] = findReducer(key)?.(before, action) ?? before;
    isChanged ||= next[key] !== state[key];
  };
  for (const key of keys) reduce(key);
  return isChanged ? next : (state as RootState);
};

/** What says nothing about the person who was signed in; only signing out resets the catalogs. */
const keptWhenUserLeaves: (keyof RootState)[] = [
  'splash',
  'cache',
  'home',
  'menu',
  'search',
  'priceList',
  'productLocations',
  'catalogs',
];

/** When the user slice is reset, everything else that belongs to her goes with it. */
export const rootReducer: Reducer<RootState> = (state = initialStates, action) => {
  if (action.type !== 'user/userResetState') return reduceSlices(state, action);
  return reduceSlices(
    Object.fromEntries(keptWhenUserLeaves.map((key) => [key, state[key]])),
    action,
  );
};
