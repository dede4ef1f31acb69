import { deviceStorage } from './storage';

const LONGEST_TEXT = 2048;
const mockKept = new Map<string, string>();
/** How many calls the phone still takes before the app is ended, or the disk is full. */
let mockCallsLeft = Number.POSITIVE_INFINITY;
const mockBroken = new Set<string>();
/** Android keeps what a full disk refuses in memory, and complains only when something is removed. */
let mockIsFull = false;

const mockCall = async <Result>(run: () => Result | Promise<Result>): Promise<Result> => {
  if (mockCallsLeft-- <= 0) throw new Error('Ended');
  return run();
};

jest.mock('expo-secure-store', () => ({
  getItemAsync: (key: string) =>
    mockCall(() => {
      if (mockBroken.has(key)) throw new Error('Could not decrypt');
      return mockKept.get(key) ?? null;
    }),
  setItemAsync: (key: string, value: string) =>
    mockCall(() => {
      if (value.length > LONGEST_TEXT) throw new Error('Too long');
      mockKept.set(key, value);
    }),
  deleteItemAsync: (key: string) =>
    mockCall(() => {
      mockKept.delete(key);
      if (mockIsFull) throw new Error('Could not delete');
      mockBroken.delete(key);
    }),
}));

// The phone's side, which the tests' browser would otherwise hide.
const { secureStorage }: typeof import('./secureStorage') = require('./secureStorage.ts');

const long = 'token'.repeat(1000);

beforeEach(async () => {
  jest.restoreAllMocks();
  mockCallsLeft = Number.POSITIVE_INFINITY;
  mockBroken.clear();
  await secureStorage.remove(['tokens']);
});

test('a long text comes back whole, and a shorter one leaves nothing of it', async () => {
  await secureStorage.write('tokens', long);
  expect(await secureStorage.read('tokens')).toBe(long);

  await secureStorage.write('tokens', 'short');
  expect(await secureStorage.read('tokens')).toBe('short');
  expect([...mockKept.values()]).toEqual(['short']);
});

test('writes at the same moment never mix', async () => {
  const other = 'other'.repeat(1000);
  await Promise.all([secureStorage.write('tokens', long), secureStorage.write('tokens', other)]);
  expect(await secureStorage.read('tokens')).toBe(other);
});

test("an earlier installation's secrets are thrown away", async () => {
  await secureStorage.write('tokens', long);
  await deviceStorage.remove(await deviceStorage.keys());

  expect(await secureStorage.read('tokens')).toBeNull();
  expect(mockKept.size).toBe(0);
});

test('an app that is ended while it writes keeps the old value or has the new one', async () => {
  const { write } = deviceStorage;
  jest
    .spyOn(deviceStorage, 'write')
    .mockImplementation((...note) => mockCall(() => write(...note)));
  const next = 'newer'.repeat(1000);
  const found = new Set<string | null>();
  for (let calls = 0; calls < 12; calls++) {
    await secureStorage.write('tokens', long);
    mockCallsLeft = calls;
    await secureStorage.write('tokens', next).catch(() => {});
    mockCallsLeft = Number.POSITIVE_INFINITY;
    found.add(await secureStorage.read('tokens'));
  }
  expect(found).toEqual(new Set([long, next]));
  await secureStorage.remove(['tokens']);
  expect(mockKept.size).toBe(0);
});

test('what a full phone refuses leaves the old value', async () => {
  await secureStorage.write('tokens', long);
  const onDisk = [...mockKept];
  mockIsFull = true;
  await expect(secureStorage.write('tokens', 'new')).rejects.toThrow();
  mockIsFull = false;
  // The app starts anew.
  mockKept.clear();
  for (const [key, piece] of onDisk) mockKept.set(key, piece);
  expect(await secureStorage.read('tokens')).toBe(long);
});

test('a piece that can no longer be decrypted is in nobody’s way', async () => {
  await secureStorage.write('tokens', long);
  for (const key of mockKept.keys()) mockBroken.add(key);
  await expect(secureStorage.read('tokens')).rejects.toThrow();

  await secureStorage.write('tokens', 'new');
  expect(await secureStorage.read('tokens')).toBe('new');
  expect([...mockKept.values()]).toEqual(['new']);
});

test('what an earlier version kept in the ordinary storage moves, as soon as it can', async () => {
  await deviceStorage.write('tokens', long);
  mockCallsLeft = 1;
  expect(await secureStorage.read('tokens')).toBe(long);
  expect(await deviceStorage.read('tokens')).toBe(long);

  mockCallsLeft = Number.POSITIVE_INFINITY;
  expect(await secureStorage.read('tokens')).toBe(long);
  expect(await deviceStorage.read('tokens')).toBeNull();
  expect(await secureStorage.read('tokens')).toBe(long);
});
