import * as SecureStore from 'expo-secure-store';
import { deviceStorage } from './storage';
import type { KeyValueStorage } from './storageTypes';

// The system's secure store takes short texts only, and on iOS it outlives the app. So a value is
// kept in pieces, and how many there are is noted in the ordinary storage: without that note the
// pieces are an earlier installation's and are thrown away.
const PIECE_LENGTH = 1800;
const noteKey = (key: string) => `secure:${key}`;
const pieceKey = (key: string, index: number) => `${key}.${index}`;

// A push message can start the app while the phone is still locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

let lastTask: Promise<unknown> = Promise.resolve();

/** One call at a time, so that no value is ever made of two writes' pieces. */
const inTurn = <Result>(task: () => Promise<Result>): Promise<Result> => {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
};

const remove = async (key: string) => {
  await deviceStorage.remove([noteKey(key)]);
  let count = 0;
  while ((await SecureStore.getItemAsync(pieceKey(key, count))) !== null) count++;
  // From the last to the first: an interrupted removal leaves no piece that the next one misses.
  while (count > 0) await SecureStore.deleteItemAsync(pieceKey(key, --count));
};

const read = async (key: string) => {
  const count = Number(await deviceStorage.read(noteKey(key)));
  if (!count) {
    await remove(key);
    return null;
  }
  let value = '';
  for (let index = 0; index < count; index++) {
    const piece = await SecureStore.getItemAsync(pieceKey(key, index));
    if (piece === null) return null;
    value += piece;
  }
  return value;
};

const write = async (key: string, value: string) => {
  await remove(key);
  const count = Math.max(1, Math.ceil(value.length / PIECE_LENGTH));
  for (let index = 0; index < count; index++) {
    const piece = value.slice(index * PIECE_LENGTH, (index + 1) * PIECE_LENGTH);
    await SecureStore.setItemAsync(pieceKey(key, index), piece, options);
  }
  await deviceStorage.write(noteKey(key), String(count));
};

export const secureStorage: KeyValueStorage = {
  read: (key) => inTurn(() => read(key)),
  write: (key, value) => inTurn(() => write(key, value)),
  remove: (keys) =>
    inTurn(async () => {
      for (const key of keys) await remove(key);
    }),
  keys: async () =>
    (await deviceStorage.keys())
      .filter((key) => key.startsWith('secure:'))
      .map((key) => key.slice('secure:'.length)),
};
