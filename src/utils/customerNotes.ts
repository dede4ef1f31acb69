import { getRecord, STORAGE_IDENTIFIERS, storeRecord } from './storage';

type Notebook = (typeof notebooks)[number];

/** What the device remembers of its customers after they have signed out, an entry for each. */
const notebooks = [
  STORAGE_IDENTIFIERS.USER_IDENTIFIERS,
  STORAGE_IDENTIFIERS.GIFT_KEY_NAME,
  STORAGE_IDENTIFIERS.LEFT_ORDERS,
  STORAGE_IDENTIFIERS.WAITING_GOODS,
] as const;

/** Null when the device remembers nobody. */
export const readNotes = (notebook: Notebook) => getRecord<Record<string, string>>(notebook);

/** Answers whether it was written. */
export const writeNote = async (
  notebook: Notebook,
  customer: string,
  note: string,
): Promise<boolean> => storeRecord(notebook, { ...(await readNotes(notebook)), [customer]: note });

/** Forgets a customer, by everything that she can sign in with. The others' entries stay. */
export const forgetCustomer = async (identifiers: string[]): Promise<void> => {
  const hers = identifiers.map((identifier) => identifier.toLowerCase());
  for (const notebook of notebooks) {
    const notes = Object.entries((await readNotes(notebook)) ?? {});
    const others = notes.filter(([customer]) => !hers.includes(customer.toLowerCase()));
    if (others.length < notes.length) {
      await storeRecord(notebook, Object.fromEntries(others));
    }
  }
};
