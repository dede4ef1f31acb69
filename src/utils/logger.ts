import { getAppVersion } from '@/platform/deviceInfo';
import { whenIdle } from '@/platform/whenIdle';

export interface LogRecord {
  /** What happened, in English. */
  message?: string;
  /** From the tables in `logSteps`. */
  step?: string;
  status?: number;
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
  void send(message, variant).catch(() => {});
};

/** A record that names the app's version, as nearly all do. */
export const logInfo = (message: LogRecord): void =>
  Logger({ message: { ...message, appVersion: getAppVersion() }, variant: 'info' });
export const logWarning = (message: LogRecord): void =>
  Logger({ message: { ...message, appVersion: getAppVersion() }, variant: 'warn' });

const send = async (message: LogRecord, severity: Variant = 'info') => {
  const date = new Date();
  await whenIdle();
  const { sendLogRecord } = await import('./logCollector');
  await sendLogRecord(message, severity, date);
};
