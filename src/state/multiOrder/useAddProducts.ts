import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { AppDispatch } from '@/state/store';
import { showToastSuccess } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { addMultipleProductsToCart, type MultiOrderItem } from './multiOrderOperations';

/** Puts products into the bag. Answers the SKUs that are in it now, or nothing once she has left. */
export const useAddProducts = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [isAdding, setAdding] = useState(false);
  const additions = useLatest();

  const add = async (items: MultiOrderItem[]): Promise<string[] | undefined> => {
    const isHere = additions.begin();
    setAdding(true);
    const added = await dispatch(addMultipleProductsToCart(items));
    if (isHere()) {
      setAdding(false);
      return added;
    }
    // If she weren't told, she would choose them again.
    if (added.length > 0) showToastSuccess('Tus productos ya están en tu bolsa');
    return undefined;
  };
  return { isAdding, add };
};
