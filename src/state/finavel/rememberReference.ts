import type { FinavelCredit } from '@/domain/creditRows';
import type { CustomerNumber } from '@/domain/customer';
import { formatGMT_0StringDate } from '@/utils/dates';
import { getServerTime } from '@/utils/serverClock';
import { forgetData, getRecord, STORAGE_IDENTIFIERS, storeRecord } from '@/utils/storage';
import type { FinavelState } from './finavelInitialState';

const { CREDIT_REFERENCE } = STORAGE_IDENTIFIERS;

type Reference = Pick<FinavelState, 'paymentReference' | 'paymentTotal'>;

interface RememberedReference {
  customerId: CustomerNumber;
  validUntil: number;
  reference: Reference;
  /** Those that she pays with it, as they were. */
  credits?: FinavelCredit[];
}

const LAST_HOUR = 22;

/** A reference is taken until ten in the evening of its day; one that is made later is kept until midnight. */
const findEndOfToday = (): number => {
  const now = getServerTime();
  const clock = formatGMT_0StringDate(new Date(now).toISOString(), 'HH:mm:ss');
  const [hours = 0, minutes = 0, seconds = 0] = clock.split(':').map(Number);
  const end = hours < LAST_HOUR ? LAST_HOUR : 24;
  return now + ((end - hours) * 3600 - minutes * 60 - seconds) * 1000;
};

/** The day in whose evening a reference of now ends. Nobody says how long one is taken that is made later. */
export const findLastDay = (): string | undefined => {
  const now = new Date(getServerTime()).toISOString();
  const isInTime = Number(formatGMT_0StringDate(now, 'HH')) < LAST_HOUR;
  return isInTime ? formatGMT_0StringDate(now, "d 'de' MMMM") : undefined;
};

/** The phone may end the app on her way to the store. */
export const rememberReference = async (
  customerId: CustomerNumber,
  reference: Reference,
  credits: FinavelCredit[],
): Promise<void> => {
  const note: RememberedReference = {
    customerId,
    validUntil: findEndOfToday(),
    reference,
    credits,
  };
  await storeRecord(CREDIT_REFERENCE, note);
};

export const forgetReference = (): Promise<void> => forgetData(CREDIT_REFERENCE);

/** Hers, as long as its codes are taken. */
export const readReference = async (
  customerId: CustomerNumber,
): Promise<RememberedReference | undefined> => {
  const note = await getRecord<RememberedReference>(CREDIT_REFERENCE);
  const isHers = note?.customerId === customerId && note.validUntil > getServerTime();
  return isHers ? note : undefined;
};
