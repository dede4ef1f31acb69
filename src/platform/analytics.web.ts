import type { Analytics } from './analyticsTypes';
import { sendRecord } from './browserRecords';

export const logEvent: Analytics['logEvent'] = (name, params) =>
  sendRecord('analytics', { name, params });

export const setUserId: Analytics['setUserId'] = (userId) => sendRecord('analytics', { userId });
