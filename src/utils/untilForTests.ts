/** Waits for what an operation starts without waiting for it, long enough for a busy machine. */
export const until = async (isTrue: () => boolean): Promise<void> => {
  for (let attempt = 0; attempt < 1000 && !isTrue(); attempt++) {
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  expect(isTrue()).toBe(true);
};
