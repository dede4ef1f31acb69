import { useState } from 'react';
import { watchSession } from '@/utils/lateAnswers';
import { usePause } from '@/utils/usePause';

/** How many pieces, by SKU. */
export type Quantities = Record<string, number>;

const PAUSE_MS = 2000;

/** Quantities that she changes are sent together once she pauses, or at once when she leaves. */
export const useQuantityChanges = (send: (quantities: Quantities) => void) => {
  const [waiting, setWaiting] = useState<Quantities>({});
  const pause = usePause(PAUSE_MS, { whenLeft: 'finish' });
  return {
    waiting,
    set: (sku: string, quantity: number) => {
      const quantities = { ...waiting, [sku]: quantity };
      setWaiting(quantities);
      const isSameSession = watchSession();
      pause.wait(() => {
        setWaiting({});
        // Signing out closes the screen, too; nobody else may send them.
        if (isSameSession()) send(quantities);
      });
    },
    /** Sends them at once. */
    finish: () => pause.finish(),
  };
};
