import { sendRecord } from './browserRecords';
import { type CrashReports, toError } from './crashReportsTypes';

const KEPT_LINES = 64;
let userId = '';
let lines: string[] = [];
let attributes: Record<string, string> = {};

export const setUserId: CrashReports['setUserId'] = async (id) => {
  userId = id;
};

export const log: CrashReports['log'] = (message) => {
  lines = [...lines, message].slice(-KEPT_LINES);
};

export const setAttributes: CrashReports['setAttributes'] = async (added) => {
  attributes = { ...attributes, ...added };
};

export const recordError: CrashReports['recordError'] = (thrown) => {
  const { name, message, stack } = toError(thrown);
  void sendRecord('crashes', { userId, lines, attributes, error: { name, message, stack } });
};
