import type { Status } from '@/utils/status';

type StatusField<State> = {
  [Field in keyof State]-?: State[Field] extends Status ? Field : never;
}[keyof State];

/**
 * Makes a slice's reducers that only tell how far something has come:
 *
 *   const mark = statusMarker<CartState>();
 *   getCartItems: mark('listLoading', Status.LOADING),
 */
export const statusMarker =
  <State extends object>() =>
  (field: StatusField<State>, status: Status) =>
  (state: State): void => {
    Object.assign(state, { [field]: status });
  };
