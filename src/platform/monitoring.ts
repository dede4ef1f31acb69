import {
  CoreConfiguration,
  DdRum,
  DdSdkReactNative,
  ErrorSource,
  PropagatorType,
  RumConfiguration,
  TrackingConsent,
} from '@datadog/mobile-react-native';
import { toError } from './crashReportsTypes';
import { type Monitoring, watchRoute } from './monitoringTypes';

export const startMonitoring: Monitoring['startMonitoring'] = (settings) => {
  const { clientToken, environment, applicationId, firstPartyHosts } = settings;
  return DdSdkReactNative.initialize(
    new CoreConfiguration(clientToken, environment, TrackingConsent.GRANTED, {
      rumConfiguration: new RumConfiguration(applicationId, true, true, true, {
        sessionSampleRate: 10,
        nativeCrashReportEnabled: true,
        firstPartyHosts: firstPartyHosts.map((match) => ({
          match,
          propagatorTypes: [PropagatorType.TRACECONTEXT],
        })),
      }),
    }),
  );
};

export const trackNavigation: Monitoring['trackNavigation'] = (navigation) =>
  watchRoute(navigation, ({ key, name }) => void DdRum.startView(key, name).catch(() => {}));

export const recordError: Monitoring['recordError'] = (thrown) => {
  const { message, stack = '' } = toError(thrown);
  void DdRum.addError(message, ErrorSource.SOURCE, stack).catch(() => {});
};
