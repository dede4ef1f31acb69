/** Android sends five requests at a time to one server, and the others in their order. */
const AT_ONCE = 4;

let sent = 0;
const waiting: (() => void)[] = [];

/**
 * For requests that a full bag makes by the dozen. Some are held back, so that what she taps meanwhile
 * needn't wait for all of them.
 */
export const inTurn = async <Answer>(ask: () => Promise<Answer>): Promise<Answer> => {
  if (sent < AT_ONCE) sent += 1;
  else await new Promise<void>((resolve) => waiting.push(resolve));
  try {
    return await ask();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else sent -= 1;
  }
};
