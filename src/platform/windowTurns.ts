import { createContext, use, useEffect, useState } from 'react';
import { Platform } from 'react-native';

/** How long a window needs to be gone after it was closed. */
const LEAVING_MS = { atOnce: 100, fading: 500 };

type Turns = ReturnType<typeof createTurns>;

/** Lets one in at a time, in the order in which they came. */
export const createTurns = () => {
  const line: (() => void)[] = [];
  return {
    /** Calls `enter` when it is its turn. Answers how to leave the line. */
    wait: (enter: () => void) => {
      line.push(enter);
      if (line[0] === enter) enter();
      return () => {
        const wasIn = line[0] === enter;
        line.splice(line.indexOf(enter), 1);
        if (wasIn) line[0]?.();
      };
    },
  };
};

/** Those of the window around. */
export const WindowTurns = createContext<Turns | undefined>(undefined);

/**
 * Whether another window may open over the one around. An iPhone shows a single one there, and never
 * shows a second that comes before the first is gone.
 */
export const useWindowTurn = (fades: boolean): boolean => {
  const around = use(WindowTurns);
  const turns = Platform.OS === 'ios' ? around : undefined;
  const [isIn, setIn] = useState(!turns);
  useEffect(() => {
    if (!turns) return;
    const leave = turns.wait(() => setIn(true));
    return () => void setTimeout(leave, fades ? LEAVING_MS.fading : LEAVING_MS.atOnce);
  }, [turns, fades]);
  return isIn;
};
