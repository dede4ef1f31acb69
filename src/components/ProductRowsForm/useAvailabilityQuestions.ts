import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector } from 'react-redux';
import { ECOMMMERCE_STORE_ID } from '@/config/constants';
import type { ProductInventory } from '@/domain/product';
import type { ProductQuantityRow } from '@/domain/productRows';
import { getInventoriesForStores } from '@/services/storesService';
import { selectUserSelStore } from '@/state/user/userSelectors';

/** Whether her store, and the online store, have a size. */
interface InventoryAvailability {
  favoriteStoreInventory: boolean;
  darkStoreInventory: boolean;
}

export interface Question extends Pick<ProductQuantityRow, 'productId' | 'size'> {
  availability: InventoryAvailability;
}

interface Choice extends Pick<ProductQuantityRow, 'productId' | 'size'> {
  /** Once it is known that she has to be asked. */
  availability?: InventoryAvailability;
}

/** Whether to keep a size that her store or the online shop lacks: one question after the other. */
export const useAvailabilityQuestions = () => {
  const storeId = useSelector(selectUserSelStore);
  /** The last choice in each row, by the row's id. */
  const [choices, setChoices] = useState<Record<string, Choice>>({});

  const drop = (id: string) => setChoices(({ [id]: _, ...others }) => others);

  const check = async (id: string, { productId, size }: ProductQuantityRow) => {
    Keyboard.dismiss();
    setChoices((others) => ({ ...others, [id]: { productId, size } }));
    const stores = [ECOMMMERCE_STORE_ID, storeId ?? ECOMMMERCE_STORE_ID];
    // What can't be learned isn't asked about.
    const inventory = await getInventoriesForStores([...new Set(stores)], productId).catch(
      () => null,
    );
    if (!inventory) return;
    const availability = {
      favoriteStoreInventory: hasSize(inventory, size, storeId),
      darkStoreInventory: hasSize(inventory, size, ECOMMMERCE_STORE_ID),
    };
    if (availability.favoriteStoreInventory && availability.darkStoreInventory) return;
    setChoices((all) => {
      const isCurrent = all[id]?.productId === productId && all[id].size === size;
      return isCurrent ? { ...all, [id]: { productId, size, availability } } : all;
    });
  };

  const [first] = Object.entries(choices).flatMap(([id, { availability, ...choice }]) =>
    availability ? [{ ...choice, id, availability }] : [],
  );
  return { check, drop, first };
};

const hasSize = ({ inventories }: ProductInventory, size: string, storeId?: number): boolean => {
  const store = inventories.find(({ store_id }) => Number(store_id) === storeId);
  const stock = store?.availability.find(({ size_label }) => size_label === size);
  return (stock?.quantity ?? 0) > 0;
};
