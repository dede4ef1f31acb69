import { createAction, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { initialStates, type RootState } from './initialStates';
import { findReducer, joinedKeys } from './joinStore';

export type { RootState } from './initialStates';

const reduceSlices = (state: RootState, action: UnknownAction): RootState => {
  let next = state;
  const reduce = <Key extends keyof RootState>(key: Key) => {
    const part = findReducer(key)?.(state[key], action) ?? state[key];
    if (part !== state[key]) next = { ...next, [key]: part };
  };
  for (const key of joinedKeys()) reduce(key);
  return next;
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

/** Puts a slice back as a screen left it. */
export const sliceReturned = createAction<Partial<RootState>>('screen/sliceReturned');

/** When the user slice is reset, everything else that belongs to her goes with it. */
export const rootReducer: Reducer<RootState> = (state = initialStates, action) => {
  if (sliceReturned.match(action)) return { ...state, ...action.payload };
  if (action.type !== 'user/userResetState') return reduceSlices(state, action);
  const kept = Object.fromEntries(keptWhenUserLeaves.map((key) => [key, state[key]]));
  return reduceSlices({ ...initialStates, ...kept }, action);
};
