import {
  getCrashlytics,
  log as logLine,
  recordError as recordFailure,
  setAttributes as setReportAttributes,
  setUserId as setReportUserId,
} from '@react-native-firebase/crashlytics';
import { type CrashReports, toError } from './crashReportsTypes';

export const setUserId: CrashReports['setUserId'] = async (id) => {
  await setReportUserId(getCrashlytics(), id);
};

export const log: CrashReports['log'] = (message) => logLine(getCrashlytics(), message);

export const setAttributes: CrashReports['setAttributes'] = async (attributes) => {
  await setReportAttributes(getCrashlytics(), attributes);
};

export const recordError: CrashReports['recordError'] = (thrown) =>
  recordFailure(getCrashlytics(), toError(thrown));
