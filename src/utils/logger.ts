import { AppState } from 'react-native';
import { SPLUNK_SOURCE_TYPE, SPLUNK_TOKEN, SPLUNK_URL } from '@/config/buildSettings';
import { PLATFORM } from '@/config/constants';
import { getAppVersion } from '@/platform/deviceInfo';
import { formatLogDate } from './logDate';
import { toSafeJson } from './secrets';

/**
 * What happened, in English. No typo: the log's collector expects `messsage`, with three s, in some
 * records and `message` in the others.
 */
type RecordText = { message: string; messsage?: never } | { messsage: string; message?: never };

export type LogRecord = RecordText & LogContext;

export interface LogContext {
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
  void send(message, variant);
};

/** For a record that somebody will act on: tells whether it has arrived. */
export const deliverRecord = (message: LogRecord, variant?: Variant): Promise<boolean> =>
  send({ ...message, appVersion: getAppVersion() }, variant);

/** A record that names the app's version, as nearly all do. */
export const logInfo = (message: LogRecord): void =>
  Logger({ message: { ...message, appVersion: getAppVersion() }, variant: 'info' });
export const logWarning = (message: LogRecord): void =>
  Logger({ message: { ...message, appVersion: getAppVersion() }, variant: 'warn' });

/** Answers whether it has arrived. */
const send = async (message: LogRecord, severity: Variant = 'info'): Promise<boolean> => {
  const date = new Date();
  try {
    const { ok } = await fetch(`${SPLUNK_URL}/services/collector/event/1.0`, {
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
    return ok;
  } catch {
    return false;
  }
};
