import * as crashReports from '@/platform/crashReports';
import { scrubText, toSafeJson } from './secrets';

const knownAttributes = new Set<string>();

/** What travels with the next crash report. Its own failures never reach the caller. */
export const CrashReporter = {
  setUser: ({ customerId }: { customerId: string | number }): Promise<void> =>
    quietly(() => crashReports.setUserId(String(customerId))),

  /** She has left: what was known of her doesn't travel with the next person's reports. */
  forgetUser: (): Promise<void> =>
    quietly(async () => {
      const known = [...knownAttributes];
      knownAttributes.clear();
      await crashReports.setUserId('');
      // The service can't delete an attribute.
      await crashReports.setAttributes(Object.fromEntries(known.map((name) => [name, ''])));
    }),

  /** Leaves a line, and what was known at that moment as attributes. */
  errorLog: (attributes: object | undefined, message: string): Promise<void> =>
    quietly(async () => {
      if (!attributes) return;
      crashReports.log(scrubText(message));
      const texts = toTexts(attributes);
      for (const name of Object.keys(texts)) knownAttributes.add(name);
      await crashReports.setAttributes(texts);
    }),

  logError: (message: string): void => {
    void quietly(() => crashReports.log(scrubText(message)));
  },

  /** Reports a failure that the app survived, under the name of the operation that failed. */
  recordError: (operation: string, failure: unknown): void => {
    void quietly(() => {
      crashReports.log(operation);
      crashReports.recordError(failure);
    });
  },
};

const quietly = async (report: () => void | Promise<void>) => {
  try {
    await report();
  } catch {
    // A lost report is no reason to stop what was going on.
  }
};

const toTexts = (attributes: object): Record<string, string> => {
  const safe: Record<string, unknown> = JSON.parse(toSafeJson(attributes));
  return Object.fromEntries(
    Object.entries(safe).map(([name, value]) => [
      name,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );
};
