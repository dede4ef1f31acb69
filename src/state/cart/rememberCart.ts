import { isAction, type Middleware } from '@reduxjs/toolkit';
import type { RootState } from '@/state/rootReducer';
import { cartStorage } from '@/utils/cartStorage';
import { selectCartId } from './cartSelectors';

/** The device remembers the bag's id as the state has it, whatever changed it. */
export const rememberCart: Middleware<object, RootState> = ({ getState }) => {
  let last = selectCartId(getState());
  return (next) => (action) => {
    const before = selectCartId(getState());
    const result = next(action);
    const id = selectCartId(getState());
    last = id || last;
    if (id !== before && id) void cartStorage.updateCart(id);
    // A reset also forgets a bag that was left by the last visit and isn't restored yet.
    else if (id !== before || (isAction(action) && action.type === 'cart/cartResetState'))
      void cartStorage.removeCart(last);
    return result;
  };
};
