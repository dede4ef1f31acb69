import { secureStorage } from '@/platform/secureStorage';
import { deviceStorage } from '@/platform/storage';
import type { KeyValueStorage } from '@/platform/storageTypes';

export const STORAGE_IDENTIFIERS = {
  APP_INFO_CONTENT: 'APP_INFO_CONTENT',
  USER_IDENTIFIERS: 'userIdentifiers',
  DEFAULT_ESTIMATES: 'DEFAULT_ESTIMATES',
  GIFT_KEY_NAME: 'gift_key_name',
  /** The end of the membership that she has paid to renew: nobody reminds her of that one. */
  HIDE_CINTILLO: 'hide_cintillo',
  SIZEBAY_SESSION_ID: 'sid',
  /** The visitor's bag that is becoming a customer's: hers at the next start, should the phone end the app before. */
  VISITORS_CART: 'visitorsCart',
  /** Somebody has left whose push token couldn't be deleted yet. */
  LEFT_PUSH_TOKEN: 'leftPushToken',
  /** The last one-time code: what it was sent for, and to whom. */
  SENT_CODE: 'sentCode',
  /** An order of which the customer doesn't know yet what became of it. */
  SENT_ORDER: 'sentOrder',
  /** Orders of whoever has signed out before she knew what became of them, without anything personal. */
  LEFT_ORDERS: 'leftOrders',
  /** What goes back into each customer's bag, and what is in it only while she pays it. */
  WAITING_GOODS: 'waitingGoods',
  /** Custom catalogs that the shop is making for her, or that she hasn't seen yet. */
  AWAITED_CATALOGS: 'awaitedCatalogs',
  /** What she has chosen in the checkout, until her bag is ordered. */
  CHECKOUT_CHOICES: 'checkoutChoices',
  /** What a member was entering for a client when she left the app. */
  UNSENT_ORDER: 'unsentOrder',
  /** A new client whom she was entering. */
  UNSENT_CLIENT: 'unsentClient',
  /** With the client's id, or as her own: a new address. */
  UNSENT_ADDRESS: 'unsentAddress',
  /** The rows of Multipedido, when she left the app before they were in her bag or a list. */
  UNSENT_PRODUCTS: 'unsentProducts',
  /** What she hasn't found in a store, and hasn't told the shop yet. */
  UNSENT_MISSING: 'unsentMissing',
  /** The products that she was looking for in a store when she left the app. */
  SOUGHT_PRODUCTS: 'soughtProducts',
  /** A link brought it, and no bag has taken it yet. */
  LINKED_COUPON: 'linkedCoupon',
  /** The coupon that her bag has: should it end while the app is closed, she is told. */
  BAG_COUPON: 'bagCoupon',
  /** With what she pays what she has promised on her credits. */
  CREDIT_REFERENCE: 'creditReference',
} as const;

/** The signed-in session's tokens; the one value that lives in the device's secure storage. */
export const USER_TOKENS = 'userTokens';

// What belongs to the device, not to the person who was signed in.
const KEPT_KEYS: string[] = [
  STORAGE_IDENTIFIERS.USER_IDENTIFIERS,
  STORAGE_IDENTIFIERS.APP_INFO_CONTENT,
  STORAGE_IDENTIFIERS.DEFAULT_ESTIMATES,
  STORAGE_IDENTIFIERS.GIFT_KEY_NAME,
  STORAGE_IDENTIFIERS.LEFT_PUSH_TOKEN,
  STORAGE_IDENTIFIERS.LEFT_ORDERS,
  STORAGE_IDENTIFIERS.WAITING_GOODS,
  STORAGE_IDENTIFIERS.LINKED_COUPON,
  STORAGE_IDENTIFIERS.BAG_COUPON,
];

const storageOf = (key: string) => (key === USER_TOKENS ? secureStorage : deviceStorage);

const written = new Set<string>();
/**
 * What a full phone, or a browser with blocked site data, didn't take, and null for what it didn't
 * delete. It holds until the app closes.
 */
const refused = new Map<string, string | null>();

/** Answers whether the value was written. */
export const storeData = async (key: string, value: string): Promise<boolean> => {
  written.add(key);
  try {
    await storageOf(key).write(key, value);
    refused.delete(key);
    return true;
  } catch {
    refused.set(key, value);
    return false;
  }
};

export const getData = async (key: string): Promise<string | null> => {
  const held = refused.get(key);
  if (held !== undefined) return held;
  try {
    return await storageOf(key).read(key);
  } catch {
    return null;
  }
};

/** Null where nothing is stored, or nothing that can be read. */
export const getRecord = async <Data>(key: string): Promise<Data | null> => {
  try {
    return JSON.parse((await getData(key)) ?? 'null');
  } catch {
    return null;
  }
};

export const storeRecord = (key: string, data: unknown): Promise<boolean> =>
  storeData(key, JSON.stringify(data));

export const verifyData = async (key: string): Promise<boolean> => (await getData(key)) !== null;

/** Whether the value is from before the app was opened, and nothing has been written in its place since. */
export const isLeftFromLastTime = async (key: string): Promise<boolean> =>
  (await verifyData(key)) && !written.has(key);

const remove = async (storage: KeyValueStorage, keys: string[]): Promise<void> => {
  for (const key of keys) refused.set(key, null);
  await storage.remove(keys);
  // Unless something was written meanwhile.
  for (const key of keys) if (refused.get(key) === null) refused.delete(key);
};

export const deleteData = (key: string): Promise<void> => remove(storageOf(key), [key]);

/** What the device can't delete counts as gone until the app closes: few have to hear of it. */
export const forgetData = (key: string): Promise<void> => deleteData(key).catch(() => {});

/** Forgets everything about the person who was signed in. */
export const deleteAllData = async (): Promise<void> => {
  for (const key of refused.keys()) if (!KEPT_KEYS.includes(key)) refused.delete(key);
  const keys = await deviceStorage.keys();
  const values = await Promise.all(KEPT_KEYS.map((key) => deviceStorage.read(key)));
  const kept = KEPT_KEYS.filter((_, index) => values[index]);
  try {
    await remove(
      deviceStorage,
      keys.filter((key) => !kept.includes(key)),
    );
  } finally {
    await deleteData(USER_TOKENS);
  }
};
