import { AppState } from 'react-native';
import { SPLUNK_SOURCE_TYPE, SPLUNK_TOKEN, SPLUNK_URL } from '@/config/buildSettings';
import { PLATFORM } from '@/config/constants';
import { getAppVersion } from '@/platform/deviceInfo';
import { whenIdle } from '@/platform/whenIdle';
import { toSafeJson } from './secrets';

export interface LogRecord {
  /** What happened, in English. */
  message?: string;
  /** From the tables in `logSteps`. */
  step?: string;
  /** Of an answer, or of an account. */
  status?: number | string;
  url?: string;
  username?: string;
  customerId?: string | number;
  error?: unknown;
  appVersion?: string;
  buildVersion?: string;
  [context: string]: unknown;
}

export type Variant = 'info' | 'warn';

/** Sends one record to the log collector. Nobody waits for it, and its failures stay here. */
export const Logger = ({ message, variant }: { message: LogRecord; variant?: Variant }): void => {
  const date = new Date();
  void whenDatesAreQuick()
    .then(() => send(message, variant, date))
    .catch(() => {});
};

/** For a record that somebody will act on: tells whether it has arrived. */
export const deliverRecord = async (message: LogRecord, variant?: Variant): Promise<boolean> => {
  try {
    return (await send({ ...message, appVersion: getAppVersion() }, variant)).ok;
  } catch {
    return false;
  }
};

/** A record that names the app's version, as nearly all do. */
export const logInfo = (message: LogRecord): void =>
  Logger({ message: { ...message, appVersion: getAppVersion() }, variant: 'info' });
export const logWarning = (message: LogRecord): void =>
  Logger({ message: { ...message, appVersion: getAppVersion() }, variant: 'warn' });

let firstDate: Promise<void> | undefined;

/** Dates of another time zone take long to write for the first time: that waits for a pause. */
const whenDatesAreQuick = (): Promise<void> => {
  firstDate ??= Promise.race([whenIdle(), whenLeft()]);
  return firstDate;
};

/** Whoever leaves the app may not come back. */
const whenLeft = () =>
  new Promise<void>((resolve) => {
    AppState.addEventListener('change', (state) => state === 'background' && resolve());
  });

const send = (message: LogRecord, severity: Variant = 'info', date = new Date()) =>
  fetch(`${SPLUNK_URL}/services/collector/event/1.0`, {
    method: 'POST',
    headers: {
      Authorization: `Splunk ${SPLUNK_TOKEN}`,
      'Content-Type': 'application/x-www-form-urlencoded',
    },
    body: toSafeJson({
      event: { message: { ...message, date: formatLogDate(date), platform: PLATFORM }, severity },
      time: (date.getTime() / 1000).toFixed(3),
      host: 'localhost',
      source: 'quillaria',
      sourcetype: SPLUNK_SOURCE_TYPE,
    }),
    // A page that is being closed sends it all the same.
    keepalive: AppState.currentState === 'background',
  });

const writerOf = (options: Intl.DateTimeFormatOptions) =>
  // Not every phone knows this zone by its old name, US/Central.
  new Intl.DateTimeFormat('en-US', { timeZone: 'America/Chicago', ...options });

let writers: Intl.DateTimeFormat[] | undefined;

/** US Central time: March 5, 2024, 3:07:09 PM. */
export const formatLogDate = (date: Date): string => {
  // Kept, since Android takes long to make them.
  writers ??= [
    writerOf({ year: 'numeric', month: 'long', day: 'numeric' }),
    writerOf({ hour: 'numeric', minute: '2-digit', second: '2-digit' }),
  ];
  // Newer systems put a narrow blank before AM and PM.
  return writers
    .map((writer) => writer.format(date))
    .join(', ')
    .replace(/\s/g, ' ');
};
