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

const turns = new Map<string, { take: ReturnType<typeof oneByOne>; waiting: number }>();

/** Whether anything that concerns this record is under way, or waits for its turn. */
export const isUnderWay = (record: string): boolean => turns.has(record);

/** The same for whatever concerns one record, from wherever it is begun. */
export const inTurn = async <Result>(
  record: string,
  task: () => Promise<Result>,
): Promise<Result> => {
  const turn = turns.get(record) ?? { take: oneByOne(), waiting: 0 };
  turns.set(record, turn);
  turn.waiting++;
  try {
    return await turn.take(task);
  } finally {
    turn.waiting--;
    if (turn.waiting === 0) turns.delete(record);
  }
};
