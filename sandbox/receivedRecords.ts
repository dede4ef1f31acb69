import { recordsOf } from './world';

export const recordKinds = [
  'logs',
  'analytics',
  'crashes',
  'monitoring',
  'locations',
  'fitAdvice',
] as const;
export type RecordKind = (typeof recordKinds)[number];

/** What the app reports about itself, oldest first. */
export const receivedRecordsOf = recordsOf(
  (): Record<RecordKind, unknown[]> => ({
    logs: [],
    analytics: [],
    crashes: [],
    monitoring: [],
    locations: [],
    fitAdvice: [],
  }),
);
