import { type Monitoring, watchRoute } from './monitoringTypes';

// The package is large, and phones read it only after the shop has opened.
const loadPackage = () => import('@datadog/mobile-react-native');
type Package = Awaited<ReturnType<typeof loadPackage>>;

let begin = (_monitoring: Package): void => {};
/** What is to be reported before that waits for it. */
const started = new Promise<Package>((resolve) => {
  begin = resolve;
});

export const startMonitoring: Monitoring['startMonitoring'] = async (settings) => {
  const monitoring = await loadPackage();
  const {
    CoreConfiguration,
    DdSdkReactNative,
    PropagatorType,
    RumConfiguration,
    TrackingConsent,
    VitalsUpdateFrequency,
  } = monitoring;
  const { clientToken, environment, applicationId, firstPartyHosts } = settings;
  await DdSdkReactNative.initialize(
    new CoreConfiguration(clientToken, environment, TrackingConsent.GRANTED, {
      rumConfiguration: new RumConfiguration(applicationId, true, true, true, {
        sessionSampleRate: 10,
        nativeCrashReportEnabled: true,
        // Else it counts every frame, and the phone never rests.
        vitalsUpdateFrequency: VitalsUpdateFrequency.NEVER,
        firstPartyHosts: firstPartyHosts.map((match) => ({
          match,
          propagatorTypes: [PropagatorType.TRACECONTEXT],
        })),
      }),
    }),
  );
  begin(monitoring);
};

export const trackNavigation: Monitoring['trackNavigation'] = (navigation) =>
  void started.then(({ DdRum }) =>
    watchRoute(navigation, ({ key, name }) => void DdRum.startView(key, name).catch(() => {})),
  );
