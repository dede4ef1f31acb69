import * as SecureStore from 'expo-secure-store';
import { deviceStorage } from './storage';
import type { KeyValueStorage } from './storageTypes';

// The system's secure store takes short texts only, and on iOS it outlives the app. So a value is
// kept in pieces, and a note in the ordinary storage says which they are: without it the pieces are
// an earlier installation's and are thrown away. A new value is written beside the old one, under the
// other letter; only the note makes it count, so the app may be ended at any moment.
const PIECE_LENGTH = 1800;
const noteKey = (key: string) => `secure:${key}`;

type Letter = 'a' | 'b';
const pieceKey = (key: string, letter: Letter, index: number) => `${key}.${letter}.${index}`;

/** "a3": three pieces under "a". */
const readNote = async (key: string) => {
  const note = await deviceStorage.read(noteKey(key));
  const letter: Letter = note?.startsWith('b') ? 'b' : 'a';
  return { letter, count: Number(note?.slice(1) ?? 0) };
};

// A push message can start the app while the phone is still locked.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

let lastTask: Promise<unknown> = Promise.resolve();

/** One call at a time, so that no value is ever made of two writes' pieces. */
const inTurn = <Result>(task: () => Promise<Result>): Promise<Result> => {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
};

/** A store that can read nothing would otherwise have pieces without end. */
const MOST_PIECES = 50;

/** What can't be decrypted any more is there all the same, and in the way. */
const isThere = (piece: string) =>
  SecureStore.getItemAsync(piece).then(
    (text) => text !== null,
    () => true,
  );

const removePieces = async (key: string, letter: Letter) => {
  let count = 0;
  while (count < MOST_PIECES && (await isThere(pieceKey(key, letter, count)))) count++;
  // From the last to the first: an interrupted removal leaves no piece that the next one misses.
  while (count > 0) await SecureStore.deleteItemAsync(pieceKey(key, letter, --count));
};

const remove = async (key: string) => {
  await deviceStorage.remove([noteKey(key), key]);
  await removePieces(key, 'a');
  await removePieces(key, 'b');
};

const read = async (key: string) => {
  const { letter, count } = await readNote(key);
  if (!count) return takeOver(key);
  let value = '';
  for (let index = 0; index < count; index++) {
    const piece = await SecureStore.getItemAsync(pieceKey(key, letter, index));
    if (piece === null) return null;
    value += piece;
  }
  return value;
};

/** Earlier versions kept the value itself in the ordinary storage. */
const takeOver = async (key: string) => {
  const value = await deviceStorage.read(key);
  if (value === null) {
    await remove(key);
    return null;
  }
  // Until it is written here, it stays there: she would be signed out.
  await write(key, value)
    .then(() => deviceStorage.remove([key]))
    .catch(() => {});
  return value;
};

const write = async (key: string, value: string) => {
  const { letter: old } = await readNote(key);
  const letter = old === 'a' ? 'b' : 'a';
  const count = Math.max(1, Math.ceil(value.length / PIECE_LENGTH));
  for (let index = 0; index < count; index++) {
    const piece = value.slice(index * PIECE_LENGTH, (index + 1) * PIECE_LENGTH);
    await SecureStore.setItemAsync(pieceKey(key, letter, index), piece, options);
  }
  // Nothing lies there, but only a removal fails on Androids whose full disk has taken no piece.
  await SecureStore.deleteItemAsync(key);
  await deviceStorage.write(noteKey(key), `${letter}${count}`);
  // It is written, whether or not the old one can be thrown away now.
  await removePieces(key, old).catch(() => {});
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
