import { useEffect, useEffectEvent } from 'react';
import { onAppReturn } from '@/platform/appReturn';

/**
 * For as long as the component is there, called whenever she comes back to the app: she may have paid
 * meanwhile. What only grows old, as prices do, `useFreshData()` reads again.
 */
export const useAppReturn = (onReturn: () => unknown): void => {
  const hear = useEffectEvent(onReturn);
  useEffect(() => onAppReturn(() => hear()), []);
};
