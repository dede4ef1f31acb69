import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/**
 * What follows once somebody has stopped typing. Each further call begins the wait anew; waits with
 * different keys run side by side:
 *
 *   const lookUp = usePause(800);
 *   const type = (id: string) => lookUp.wait(() => findSizes(id), row);
 */
export const usePause = (milliseconds: number, { whenLeft = 'cancel' }: Options = {}) => {
  const [waits] = useState(() => keepWaits(milliseconds));
  useEffect(() => waits[whenLeft], [waits, whenLeft]);
  useEffect(() => {
    if (whenLeft === 'cancel') return;
    // An app that she has put away may never come back.
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'background') waits.finish();
    });
    return () => listener.remove();
  }, [waits, whenLeft]);
  return waits;
};

interface Options {
  /** What becomes of a wait when its screen goes: `finish` for what she has changed and must be sent. */
  whenLeft?: 'cancel' | 'finish';
}

type Key = string | number;

const keepWaits = (milliseconds: number) => {
  const waits = new Map<Key, { timer: ReturnType<typeof setTimeout>; task: () => void }>();

  const take = (key: Key) => {
    const wait = waits.get(key);
    clearTimeout(wait?.timer);
    waits.delete(key);
    return wait?.task;
  };
  const all = (key?: Key) => (key === undefined ? [...waits.keys()] : [key]);

  return {
    wait: (task: () => void, key: Key = '') => {
      take(key);
      waits.set(key, { task, timer: setTimeout(() => take(key)?.(), milliseconds) });
    },
    /** Does at once what waits: for this key, or everything. */
    finish: (key?: Key) => {
      for (const each of all(key)) take(each)?.();
    },
    cancel: (key?: Key) => {
      for (const each of all(key)) take(each);
    },
  };
};
