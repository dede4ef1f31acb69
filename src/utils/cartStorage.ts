import { oneByOne } from '@/platform/oneByOne';
import { deleteData, getRecord, storeRecord } from './storage';

const CART = 'cart';

type StoredId = number | string;

/** Whoever reads it waits until it is written, or forgotten. */
const inTurn = oneByOne();

const quietly = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
  try {
    return await inTurn(task);
  } catch (error) {
    console.error('The stored cart', error);
    return undefined;
  }
};

const read = async (): Promise<StoredId | undefined> => {
  const id = await getRecord(CART);
  return typeof id === 'number' || typeof id === 'string' ? id : undefined;
};

/** The id of the bag, so that a visitor finds it again at the next start. */
export const cartStorage = {
  updateCart: (id: StoredId): Promise<void> =>
    quietly(async () => {
      await storeRecord(CART, id);
    }),
  getCart: (): Promise<StoredId | undefined> => quietly(read),
  /** Whatever it is, or only this one: another of the browser's tabs may have a bag of its own. */
  removeCart: (id?: StoredId): Promise<void> =>
    quietly(async () => {
      if (!id || (await read()) === id) await deleteData(CART);
    }),
};
