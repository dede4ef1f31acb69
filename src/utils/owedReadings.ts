/**
 * What the whole visit counts on and couldn't be read: her margins, her bag, the remote configuration.
 * It is asked for again when she comes back to the app, or taps home's "Intentar de nuevo".
 */
const owed = new Map<string, () => unknown>();

/** It failed; `readAgain` tells in the same way how it goes next time. */
export const oweReading = (name: string, readAgain: () => unknown): void => {
  owed.set(name, readAgain);
};

/** It has been read meanwhile. */
export const settleReading = (name: string): void => {
  owed.delete(name);
};

export const isOwed = (name: string): boolean => owed.has(name);

/** Reads this one alone: others tell her when they fail once more. */
export const readIfOwed = (name: string): void => {
  const readAgain = owed.get(name);
  owed.delete(name);
  void readAgain?.();
};

export const readWhatIsOwed = (): void => {
  const readings = [...owed.values()];
  owed.clear();
  for (const readAgain of readings) void readAgain();
};
