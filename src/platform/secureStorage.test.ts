import { deviceStorage } from './storage';

const LONGEST_TEXT = 2048;
const mockKept = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => mockKept.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => {
    if (value.length > LONGEST_TEXT) throw new Error('Too long');
    mockKept.set(key, value);
  },
  deleteItemAsync: async (key: string) => void mockKept.delete(key),
}));

// The phone's side, which the tests' browser would otherwise hide.
const { secureStorage }: typeof import('./secureStorage') = require('./secureStorage.ts');

const long = 'token'.repeat(1000);

beforeEach(() => mockKept.clear());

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
