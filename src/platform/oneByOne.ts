/**
 * Starts each task when the one before it has ended, whatever became of that one:
 *
 *   const inTurn = oneByOne();
 *   await inTurn(() => send(first));
 */
export const oneByOne = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(task: () => Promise<Result>): Promise<Result> => {
    const result = last.then(task);
    last = result.catch(() => {});
    return result;
  };
};
