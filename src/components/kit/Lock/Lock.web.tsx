import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { LockProps } from './lockTypes';

/** What it holds takes neither touch nor key while something is done with it. */
export const Lock = ({ isLocked, ...props }: LockProps) => {
  const area = useRef<View>(null);
  useLayoutEffect(() => {
    const element: unknown = area.current;
    if (element instanceof HTMLElement) element.inert = isLocked;
  }, [isLocked]);
  return <View {...props} ref={area} />;
};
