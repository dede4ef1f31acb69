import { randomInt } from 'node:crypto';
import { Refusal } from './refusals';
import { recordsOf, type World } from './world';

const LIFETIME_MS = 10 * 60_000;
const MAX_WRONG_TRIES = 5;
const MAX_SENT = 5;

interface SentCode {
  channel: 'email' | 'phone';
  recipient: string;
  code: string;
  /** What the code opens and for whom, as in "identity 100001". */
  purpose: string;
  sentAt: string;
  wrongTries: number;
  isUsed: boolean;
}

export const codesOf = recordsOf((): SentCode[] => []);

const newestFor = (world: World, purpose: string) =>
  codesOf(world).findLast((sent) => sent.purpose === purpose);

/** Sends a code, which makes the one before worthless. Too many are answered with this status. */
export const sendCode = (
  world: World,
  message: Pick<SentCode, 'channel' | 'recipient' | 'purpose'>,
  tooManyStatus = 429,
): void => {
  const isAlike = (sent: SentCode) =>
    sent.purpose === message.purpose &&
    sent.recipient === message.recipient &&
    Date.now() - Date.parse(sent.sentAt) < LIFETIME_MS;
  if (codesOf(world).filter(isAlike).length >= MAX_SENT) {
    throw new Refusal(tooManyStatus, 'Too many codes were sent, try again later');
  }
  codesOf(world).push({
    ...message,
    code: String(randomInt(1_000_000)).padStart(6, '0'),
    sentAt: new Date().toISOString(),
    wrongTries: 0,
    isUsed: false,
  });
};

type CodeCheck = 'right' | 'wrong' | 'expired';

/** A code is good once, for ten minutes and for a few tries. */
export const checkCode = (world: World, purpose: string, code: string): CodeCheck => {
  const sent = newestFor(world, purpose);
  const isOver =
    !sent ||
    sent.isUsed ||
    sent.wrongTries >= MAX_WRONG_TRIES ||
    Date.now() - Date.parse(sent.sentAt) > LIFETIME_MS;
  if (isOver) return 'expired';
  if (sent.code !== code) {
    sent.wrongTries += 1;
    return 'wrong';
  }
  sent.isUsed = true;
  return 'right';
};

export const requireCode = (world: World, purpose: string, code: string): void => {
  if (checkCode(world, purpose, code) !== 'right') throw new Refusal(400, 'The code is not valid');
};
