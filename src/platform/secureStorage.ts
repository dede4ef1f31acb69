import * as SecureStore from 'expo-secure-store';
import { deviceStorage } from './storage';
import type { KeyValueStorage } from './storageTypes';

// The system's secure store takes short texts only, and on iOS it outlives the app. So a value is
// kept in pieces, and how many there are is noted in the ordinary storage: without that note the
// pieces are an earlier installation's and are thrown away.
const PIECE_LENGTH = 1800;
const noteKey = (key: string) => `secure:${key}`;
const pieceKey = (key: string, index: number) => `${key}.${index}`;

const removePieces = async (key: string) => {
  for (let index = 0; (await SecureStore.getItemAsync(pieceKey(key, index))) !== null; index++) {
    await SecureStore.deleteItemAsync(pieceKey(key, index));
  }
};

export const secureStorage: KeyValueStorage = {
  read: async (key) => {
    const count = Number(await deviceStorage.read(noteKey(key)));
    if (!count) {
      await removePieces(key);
      return null;
    }
    let value = '';
    for (let index = 0; index < count; index++) {
      const piece = await SecureStore.getItemAsync(pieceKey(key, index));
      if (piece === null) return null;
      value += piece;
    }
    return value;
  },
  write: async (key, value) => {
    await deviceStorage.remove([noteKey(key)]);
    await removePieces(key);
    const count = Math.max(1, Math.ceil(value.length / PIECE_LENGTH));
    for (let index = 0; index < count; index++) {
      const piece = value.slice(index * PIECE_LENGTH, (index + 1) * PIECE_LENGTH);
      await SecureStore.setItemAsync(pieceKey(key, index), piece);
    }
    await deviceStorage.write(noteKey(key), String(count));
  },
  remove: async (keys) => {
    for (const key of keys) {
      await deviceStorage.remove([noteKey(key)]);
      await removePieces(key);
    }
  },
  keys: async () =>
    (await deviceStorage.keys())
      .filter((key) => key.startsWith('secure:'))
      .map((key) => key.slice('secure:'.length)),
};
