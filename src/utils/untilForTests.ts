/** Waits for what an operation starts without waiting for it. */
export const until = async (isTrue: () => boolean): Promise<void> => {
  for (let attempt = 0; attempt < 200 && !isTrue(); attempt++) {
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  expect(isTrue()).toBe(true);
};
