import { useEffect, useEffectEvent, useState } from 'react';
import type { AvailableCustomCartItem } from '@/domain/availability';
import type { CustomCartItem } from '@/domain/clientOrders';
import { checkSociaDeliveryAvailability } from '@/services/bagAvailability';
import { useFreshData } from '@/utils/useFreshData';
import { useLatest } from '@/utils/useLatest';

/** Where it isn't known how an item can be had, nothing is said of it. */
export type JudgedItem = CustomCartItem & Partial<AvailableCustomCartItem>;

type Judged = Record<
  keyof Awaited<ReturnType<typeof checkSociaDeliveryAvailability>>,
  JudgedItem[]
>;

/** Nobody could say: she may try with all of them. */
const unjudged = (items: JudgedItem[]): Judged => ({
  availableItems: items,
  itemsWithoutSizeAvailability: [],
  itemsWithoutStoreInventory: [],
});

/**
 * Items of an order by how they can be had now; nothing until that is known of all. It is found out
 * anew after each pause, while what was known stands.
 */
export const useAvailability = (items: CustomCartItem[], isPaused: boolean) => {
  const requests = useLatest();
  const [judged, setJudged] = useState(() => unjudged([]));

  const check = useEffectEvent(async () => {
    const isLatest = requests.begin();
    const groups = await checkSociaDeliveryAvailability(items).catch(() => undefined);
    if (isLatest()) setJudged(groups ?? (isKnown ? judged : unjudged(items)));
    return groups !== undefined;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other items are checked anew
  useEffect(() => {
    if (!isPaused) void check();
  }, [items, isPaused]);
  // The order may stay open for days.
  useFreshData(async () => !isPaused && check());

  const update = (group: JudgedItem[]): JudgedItem[] =>
    group.flatMap((known) => {
      const item = items.find(({ sku }) => sku === known.sku);
      return item ? [{ ...known, ...item }] : [];
    });
  const available = update(judged.availableItems);
  const withoutSize = update(judged.itemsWithoutSizeAvailability);
  const withoutStock = update(judged.itemsWithoutStoreInventory);
  const isKnown = available.length + withoutSize.length + withoutStock.length === items.length;
  return isKnown ? { available, withoutSize, withoutStock } : undefined;
};
