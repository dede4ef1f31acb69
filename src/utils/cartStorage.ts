import { deleteData, getData, storeData } from './storage';

const CART = 'cart';

const quietly = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
  try {
    return await task();
  } catch (error) {
    console.error('The stored cart', error);
    return undefined;
  }
};

/** The id of the bag, so that a visitor finds it again at the next start. */
export const cartStorage = {
  updateCart: (id: number | string): Promise<void> =>
    quietly(async () => {
      await storeData(CART, JSON.stringify(id));
    }),
  getCart: (): Promise<number | string | undefined> =>
    quietly(async () => {
      const id: unknown = JSON.parse((await getData(CART)) ?? 'null');
      return typeof id === 'number' || typeof id === 'string' ? id : undefined;
    }),
  removeCart: (): Promise<void> => quietly(() => deleteData(CART)),
};
