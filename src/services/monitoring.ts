import {
  CORVESSA_URL,
  CREDIT_CORVESSA_URL,
  DATADOG_CLIENT_TOKEN,
  DATADOG_ENVIRONMENT_NAME,
  DATADOG_RUM_APPLICATION_ID,
  services,
} from '@/config/buildSettings';
import { startMonitoring } from '@/platform/monitoring';

const configuration = {
  clientToken: DATADOG_CLIENT_TOKEN,
  environment: DATADOG_ENVIRONMENT_NAME,
  applicationId: DATADOG_RUM_APPLICATION_ID,
  firstPartyHosts: [services.url, CORVESSA_URL, CREDIT_CORVESSA_URL, services.urlFinavel].map(
    (address) => new URL(address).hostname,
  ),
};

/** Begins to record how the app runs on real phones. */
export const init = (): Promise<void> => startMonitoring(configuration);
