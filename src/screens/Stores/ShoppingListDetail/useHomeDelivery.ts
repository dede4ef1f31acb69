import { useEffect, useEffectEvent, useState } from 'react';
import { checkProductPickupAvailability, isSentHome } from '@/domain/availability';
import type { ShoppingListItem } from '@/domain/shoppingList';
import { getStoreInventoryForProduct } from '@/services/storesService';
import { useFreshData } from '@/utils/useFreshData';
import { useLatest } from '@/utils/useLatest';

/** Whether it can be sent to her home; undefined while nobody could tell. */
export const useHomeDelivery = (
  { product_id, size_label }: ShoppingListItem,
  storeId: number | null,
): boolean | undefined => {
  const requests = useLatest();
  const [isDelivered, setDelivered] = useState<boolean>();
  const check = useEffectEvent(async () => {
    const isLatest = requests.begin();
    if (storeId === null) return true;
    try {
      const { availabilities } = await getStoreInventoryForProduct(storeId, product_id);
      const found = checkProductPickupAvailability(size_label, availabilities);
      if (isLatest()) setDelivered(isSentHome(found?.availability));
      return true;
    } catch {
      return false;
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another size, or store, is checked anew
  useEffect(() => void check(), [product_id, size_label, storeId]);
  useFreshData(() => check());
  return isDelivered;
};
