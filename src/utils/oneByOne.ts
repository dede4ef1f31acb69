import { oneByOne } from '@/platform/oneByOne';

const turns = new Map<string, { take: ReturnType<typeof oneByOne>; waiting: number }>();

/** Whether anything that concerns this record is under way, or waits for its turn. */
export const isUnderWay = (record: string): boolean => turns.has(record);

/** One by one whatever concerns a record, from wherever it is begun. */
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
