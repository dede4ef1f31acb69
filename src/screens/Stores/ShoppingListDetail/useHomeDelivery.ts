import { useEffect, useState } from 'react';
import { checkProductPickupAvailability, isSentHome } from '@/domain/availability';
import type { ShoppingListItem } from '@/domain/shoppingList';
import { getStoreInventoryForProduct } from '@/services/storesService';

/** Whether it can be sent to her home; undefined while nobody could tell. */
export const useHomeDelivery = (
  { product_id, size_label }: ShoppingListItem,
  storeId: number | null,
): boolean | undefined => {
  const [isDelivered, setDelivered] = useState<boolean>();
  useEffect(() => {
    if (storeId === null) return;
    let isWanted = true;
    const check = async () => {
      const { availabilities } = await getStoreInventoryForProduct(storeId, product_id);
      const found = checkProductPickupAvailability(size_label, availabilities);
      if (isWanted) setDelivered(isSentHome(found?.availability));
    };
    check().catch(() => {});
    return () => {
      isWanted = false;
    };
  }, [product_id, size_label, storeId]);
  return isDelivered;
};
