import { createContext, use, useEffect, useEffectEvent, useState } from 'react';
import { Platform } from 'react-native';

/** How long a window needs to be gone after it was closed, and how long a flow does. */
const LEAVING_MS = { atOnce: 100, fading: 500, flow: 800 };

type Turns = ReturnType<typeof createTurns>;

/** Lets one in at a time, in the order in which they came. */
const createTurns = () => {
  const line: (() => void)[] = [];
  let covers = 0;
  const cover = () => {
    covers += 1;
    return () => {
      covers -= 1;
      callFirst();
    };
  };
  /** Nobody enters until the flows have changed. */
  const stepBack = () => {
    const comeBack = cover();
    changes.push(() => setTimeout(comeBack, LEAVING_MS.flow));
  };
  const callFirst = () => {
    if (covers > 0 || line.length === 0) return;
    // An iPhone that shows a window and a flow at once may never show another flow.
    if (changes.length > 0) stepBack();
    else line[0]?.();
  };
  return {
    /** Calls `enter` when it is its turn. Answers how to leave the line. */
    wait: (enter: () => void) => {
      line.push(enter);
      if (line[0] === enter) callFirst();
      return () => {
        const wasFirst = line[0] === enter;
        line.splice(line.indexOf(enter), 1);
        if (wasFirst) callFirst();
      };
    },
    /** Nobody enters until the answer is called. Whoever was in enters anew then. */
    cover,
    stepBack,
  };
};

/** Those of the window around. */
export const WindowTurns = createContext<Turns | undefined>(undefined);

/**
 * The turns for what opens over a part of the app. A screen that lies over it sends away what was open
 * there, and lets nothing else come up.
 */
export const useTurnsHere = (isLifted: boolean, isCovered: boolean): Turns => {
  const around = use(WindowTurns);
  const [own] = useState(createTurns);
  const turns = isLifted || !around ? own : around;
  useEffect(() => {
    if (!isCovered) return;
    const uncover = turns.cover();
    return () => void setTimeout(uncover, LEAVING_MS.flow);
  }, [turns, isCovered]);
  return turns;
};

/** An iPhone shows a single window there, and never shows a second that comes before the first is gone. */
const useTurnsAround = (): Turns | undefined => {
  const around = use(WindowTurns);
  return Platform.OS === 'ios' ? around : undefined;
};

/** What is open on an iPhone, or still on its way out, and has to go. The last one lies on top. */
const open: (() => void)[] = [];
let changes: (() => void)[] = [];

/**
 * Calls what opens and closes flows. An iPhone that closes a flow together with a window over it may never
 * open another one, so the windows go first. Those whose place is in sight afterwards come back.
 */
export const changeFlows = (change: () => void): void => {
  changes.push(change);
  if (open.length === 0) goOn();
  // What the same press has closed goes by itself then, the way it always does.
  else setTimeout(goOn);
};

const goOn = () => {
  if (changes.length === 0) return;
  const close = open.at(-1);
  if (close) {
    // It asks again once it has gone.
    close();
    return;
  }
  const due = changes;
  changes = [];
  for (const change of due) change();
};

/**
 * Whether another window may open over the one around: 0 while it has to wait, then another number for
 * each time that it has to open.
 */
export const useWindowTurn = (fades: boolean, isLeaving: boolean): number => {
  const turns = useTurnsAround();
  const [turn, setTurn] = useState(turns ? 0 : 1);
  const leavingMs = fades ? LEAVING_MS.fading : LEAVING_MS.atOnce;
  useEffect(() => {
    if (!turns) return;
    const leave = turns.wait(() => setTurn((last) => last + 1));
    return () => void setTimeout(leave, leavingMs);
  }, [turns, leavingMs]);

  const isOpen = turn > 0;
  const sendAway = useEffectEvent(() => {
    if (!turns || !isOpen) return;
    setTurn(0);
    turns.stepBack();
  });
  useEffect(() => {
    if (!turns || !isOpen) return;
    const window = () => isLeaving || sendAway();
    open.push(window);
    const forget = () => {
      open.splice(open.indexOf(window), 1);
      // Whoever has waited for it is called first, and steps back.
      setTimeout(goOn);
    };
    return () => void setTimeout(forget, leavingMs);
  }, [turns, isOpen, isLeaving, leavingMs]);
  return turn;
};

/** The same for a window that a package opens: `show` is called in its turn, and ends when that has closed. */
export const useForeignWindow = () => {
  const turns = useTurnsAround();
  return async <Answer>(show: () => Promise<Answer>): Promise<Answer> => {
    let leave = () => {};
    await new Promise<void>((enter) => {
      if (turns) leave = turns.wait(enter);
      else enter();
    });
    return show().finally(() => leave());
  };
};
