// The app's browser side expects what every page has; the tests run without a page.
const stored = new Map<string, string>();

const memoryStorage = new Proxy(
  {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => void stored.set(key, String(value)),
    removeItem: (key: string) => void stored.delete(key),
    clear: () => stored.clear(),
  },
  {
    ownKeys: () => [...stored.keys()],
    getOwnPropertyDescriptor: (_, key) => ({
      value: stored.get(String(key)),
      enumerable: true,
      configurable: true,
    }),
  },
);

Object.assign(globalThis, { window: globalThis, localStorage: memoryStorage });

// Without a page nothing has the focus that hiding the keyboard looks for.
jest.mock('react-native-web/dist/modules/dismissKeyboard', () => () => {});
