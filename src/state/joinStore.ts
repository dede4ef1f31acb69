import type { Reducer } from '@reduxjs/toolkit';
import type { RootState } from './initialStates';

const reducers: { [Key in keyof RootState]?: Reducer<RootState[Key]> } = {};

/**
 * A slice's reducer joins the store when its code is first loaded, so that the start of the app
 * brings only those that it needs. Until then nobody can have asked the slice to change.
 */
export const joinStore = <Key extends keyof RootState>(
  key: Key,
  reducer: Reducer<RootState[Key]>,
): Reducer<RootState[Key]> => {
  Object.assign(reducers, { [key]: reducer });
  return reducer;
};

/** The parts of the state that can change by now. */
export const joinedKeys = (): (keyof RootState)[] => Object.keys(reducers) as (keyof RootState)[];

export const findReducer = <Key extends keyof RootState>(
  key: Key,
): Reducer<RootState[Key]> | undefined => reducers[key];
