import { isIos } from '@/config/constants';

/**
 * Android sends five requests at a time to one server, and the others in their order. An iPhone sends all of
 * them over one connection, where none waits for another.
 */
const AT_ONCE = isIos ? Number.POSITIVE_INFINITY : 4;
/** One that hangs on a dead connection holds up the others no longer than this. */
const LONGEST_TURN_MS = 10_000;

let sent = 0;
const waiting: (() => void)[] = [];

/**
 * For requests that a full bag makes by the dozen. Some are held back, so that what she taps meanwhile
 * needn't wait for all of them.
 */
export const fewAtOnce = async <Answer>(ask: () => Promise<Answer>): Promise<Answer> => {
  if (sent < AT_ONCE) sent += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  let isMine = true;
  const pass = () => {
    if (!isMine) return;
    isMine = false;
    const next = waiting.shift();
    if (next) next();
    else sent -= 1;
  };
  const timer = setTimeout(pass, LONGEST_TURN_MS);
  try {
    return await ask();
  } finally {
    clearTimeout(timer);
    pass();
  }
};
