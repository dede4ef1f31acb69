import type { UserAuthStatusResult } from '@/domain/authentication';
import {
  forgetData,
  getRecord,
  isLeftFromLastTime,
  STORAGE_IDENTIFIERS,
  storeRecord,
} from '@/utils/storage';

/** How long a code is good for. */
const LIFETIME_MS = 10 * 60_000;

/** What a code was sent for, and to whom. */
type SentCode =
  | { purpose: 'account'; to: 'email' | 'phone'; account: Partial<UserAuthStatusResult> }
  | { purpose: 'phone' | 'email' | 'credit'; to: string };

type Note = SentCode & { sentAt: number };

const KEY = STORAGE_IDENTIFIERS.SENT_CODE;
const remember = (note: Note) => storeRecord(KEY, note);

/** It has served, or another one makes it worthless. */
export const forgetCode = (): Promise<void> => forgetData(KEY);

/**
 * Has a code sent. While she looks one up in her mail, the phone may end the app: asked for again, that
 * one counts, since a new one would make it worthless.
 */
export const sendCode = async (code: SentCode, send: () => Promise<void>): Promise<void> => {
  if (await takeLeftCode((left) => isAlike(left, code))) return;
  await forgetCode();
  await send();
  await remember({ ...code, sentAt: Date.now() });
};

const isAlike = (one: SentCode, other: SentCode) =>
  one.to === other.to && one.purpose === other.purpose && accountOf(one) === accountOf(other);

const accountOf = (code: SentCode) =>
  code.purpose === 'account' ? code.account.customer_id : undefined;

/** What was sent before the phone ended the app, and may still be good. It is told once. */
export const takeLeftCode = async (
  isWanted: (code: SentCode) => boolean,
): Promise<SentCode | undefined> => {
  const note = (await isLeftFromLastTime(KEY)) && (await readNote());
  if (!note || !isWanted(note)) return undefined;
  // Written anew, it is left for the next time.
  await remember(note);
  return note;
};

const readNote = async (): Promise<Note | undefined> => {
  const note = await getRecord<Note>(KEY);
  if (note && Date.now() - note.sentAt < LIFETIME_MS) return note;
  await forgetCode();
  return undefined;
};
