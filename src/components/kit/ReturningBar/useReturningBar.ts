import { useRef, useState } from 'react';

/** A finger never rests quite still. */
const TURN = 12;

/** Whether a bar is out of the way: it goes when a list is scrolled down, and comes back on the way up. */
export const useReturningBar = (height: number) => {
  const [isAway, setAway] = useState(false);
  const turn = useRef(0);
  return {
    isAway,
    follow: (scrolled: number) => {
      const isNearTop = scrolled <= height;
      const way = scrolled - turn.current;
      // From here on it goes the other way.
      if (isAway ? way > 0 : way < 0) turn.current = scrolled;
      if (isNearTop || Math.abs(way) > TURN) setAway(!isNearTop && way > 0);
    },
  };
};
