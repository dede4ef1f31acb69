import {
  getAnalytics,
  logEvent as logAnalyticsEvent,
  setUserId as setAnalyticsUserId,
} from '@react-native-firebase/analytics';
import type { Analytics } from './analyticsTypes';

export const logEvent: Analytics['logEvent'] = async (name, params) =>
  logAnalyticsEvent(getAnalytics(), name, params);

export const setUserId: Analytics['setUserId'] = async (id) =>
  setAnalyticsUserId(getAnalytics(), id);
