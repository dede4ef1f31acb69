import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Outcome } from '@/state/operations';
import type { AppDispatch } from '@/state/store';
import { showToastSuccess } from '@/utils/toast';
import { useLatest } from '@/utils/useLatest';
import { addMultipleProductsToCart, type MultiOrderItem } from './multiOrderOperations';

/**
 * Puts products into the bag. Answers the SKUs that are in it now, or nothing once she has left. On a weak
 * connection many take minutes: `waiting` are the SKUs that are neither in it nor on their way.
 */
export const useAddProducts = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [isAdding, setAdding] = useState(false);
  const [waiting, setWaiting] = useState<string[]>([]);
  const additions = useLatest();

  const add = async (
    items: MultiOrderItem[],
    /** On its way, and told first: it would cover what she has to read about the bag. */
    change?: Promise<Outcome>,
  ): Promise<string[] | undefined> => {
    const isHere = additions.begin();
    setAdding(true);
    setWaiting(items.map(({ sku }) => sku));
    // She has signed out: nobody else's bag is filled.
    if ((await change)?.how === 'late') return undefined;
    const added = await dispatch(addMultipleProductsToCart(items, setWaiting));
    if (isHere()) {
      setAdding(false);
      return added;
    }
    // If she weren't told, she would choose them again. Of what is missing she has been told.
    const areAllIn = items.every(({ sku }) => added.includes(sku));
    if (areAllIn) showToastSuccess('Tus productos ya están en tu bolsa');
    return undefined;
  };
  return { isAdding, waiting, add };
};
