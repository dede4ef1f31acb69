import { useRef } from 'react';
import { watchSession } from '@/utils/lateAnswers';
import { usePause } from '@/utils/usePause';

/** How many pieces, by SKU. */
export type Quantities = Record<string, number>;

const PAUSE_MS = 2000;

/** Quantities that she changes are sent together once she pauses, or at once when she leaves. */
export const useQuantityChanges = (send: (quantities: Quantities) => void) => {
  const waiting = useRef<Quantities>({});
  const pause = usePause(PAUSE_MS, { whenLeft: 'finish' });
  return {
    set: (sku: string, quantity: number) => {
      waiting.current[sku] = quantity;
      const isSameSession = watchSession();
      pause.wait(() => {
        const quantities = waiting.current;
        waiting.current = {};
        // Signing out closes the screen, too; nobody else may send them.
        if (Object.keys(quantities).length > 0 && isSameSession()) send(quantities);
      });
    },
    /** Sends them at once. */
    finish: () => pause.finish(),
    /** Something else that is done with a product says how many there are. */
    drop: (skus: string[]) => {
      for (const sku of skus) delete waiting.current[sku];
    },
  };
};
