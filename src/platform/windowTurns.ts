import { createContext, use, useEffect, useState } from 'react';
import { Platform } from 'react-native';

// An iPhone shows a single window over another, and drops whatever is asked for while one comes or goes.

/** How long a window needs to be gone after it was closed. */
const LEAVING_MS = { atOnce: 100, fading: 500 };
/** A window that isn't there by then has been dropped. */
const ARRIVING_MS = 1000;

interface Window {
  /** What it lies over: another window, the pages, or whatever lies on top. */
  over: Window | 'pages' | 'all';
  open: () => void;
  isThere: boolean;
  isGoing: boolean;
}

/** The last one lies on top. */
const shown: Window[] = [];
const waiting: Window[] = [];

const callNext = () => {
  if (shown.some(({ isThere, isGoing }) => !isThere || isGoing)) return;
  const top = shown.at(-1) ?? 'pages';
  const next = waiting.find(({ over }) => over === top || over === 'all');
  if (!next) return;
  waiting.splice(waiting.indexOf(next), 1);
  shown.push(next);
  next.open();
};

/** Calls `open` when it is its turn. */
const askForTurn = (over: Window['over'], open: (window: Window) => void): Window => {
  const window = { over, open: () => open(window), isThere: false, isGoing: false };
  waiting.push(window);
  callNext();
  return window;
};

const change = (window: Window, state: Partial<Window>) => {
  Object.assign(window, state);
  callNext();
};

const leave = (window: Window, leavingMs: number) => {
  window.isGoing = true;
  const line = waiting.includes(window) ? waiting : shown;
  const end = () => {
    line.splice(line.indexOf(window), 1);
    callNext();
  };
  if (line === waiting) end();
  else setTimeout(end, leavingMs);
};

/** The window around. */
export const WindowAround = createContext<Window | 'pages'>('pages');

interface Wish {
  isWanted: boolean;
  /** It moves out, and closes in a moment. */
  isLeaving: boolean;
  fades: boolean;
}

/** Answers the window to be drawn once it is its turn. One that was dropped asks again. */
const useTurn = ({ isWanted, isLeaving, fades }: Wish): Window | undefined => {
  const over = use(WindowAround);
  const [window, setWindow] = useState<Window>();
  const [dropped, setDropped] = useState<Window>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a dropped one asks again
  useEffect(() => {
    if (!isWanted) return;
    const own = askForTurn(over, setWindow);
    return () => {
      setWindow(undefined);
      leave(own, fades ? LEAVING_MS.fading : LEAVING_MS.atOnce);
    };
  }, [over, isWanted, fades, dropped]);

  useEffect(() => {
    if (!window) return;
    const timer = setTimeout(() => window.isThere || setDropped(window), ARRIVING_MS);
    return () => clearTimeout(timer);
  }, [window]);

  useEffect(() => {
    if (window) change(window, { isGoing: isLeaving });
  }, [window, isLeaving]);
  return window;
};

const always: Window = { over: 'all', open: () => {}, isThere: true, isGoing: false };

export const useWindowTurn: typeof useTurn =
  Platform.OS === 'ios' ? useTurn : ({ isWanted }) => (isWanted ? always : undefined);

/** To be called once the system shows it. */
export const arrive = (window: Window): void => change(window, { isThere: true });

/** Lets a package open a window of its own when it is its turn. */
export const openForeignWindow = async <Answer>(open: () => Promise<Answer>): Promise<Answer> => {
  if (Platform.OS === 'ios') {
    // What the same press has closed begins to go first.
    await new Promise((goOn) => setTimeout(goOn));
    const window = await new Promise<Window>((enter) => askForTurn('all', enter));
    // Not until it closes: not every package tells when that is.
    setTimeout(() => leave(window, 0), ARRIVING_MS);
  }
  return open();
};
