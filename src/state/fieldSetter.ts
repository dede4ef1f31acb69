import type { PayloadAction } from '@reduxjs/toolkit';

/**
 * Makes a slice's reducers that only put their payload into one field:
 *
 *   const set = fieldSetter<UserState>();
 *   updateClientMode: set('clientMode'),
 */
export const fieldSetter =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>): void => {
    state[field] = payload;
  };
