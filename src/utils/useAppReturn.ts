import { useEffect, useEffectEvent } from 'react';
import { onAppReturn } from '@/platform/appReturn';

/** For as long as the component is there, called whenever she comes back to the app. */
export const useAppReturn = (onReturn: () => unknown): void => {
  const hear = useEffectEvent(onReturn);
  useEffect(() => onAppReturn(() => hear()), []);
};
