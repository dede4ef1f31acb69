import { sendRecord } from './browserRecords';
import { toError } from './crashReportsTypes';
import { type Monitoring, watchRoute } from './monitoringTypes';

export const startMonitoring: Monitoring['startMonitoring'] = async (settings) => {
  const { environment, applicationId } = settings;
  void sendRecord('monitoring', { started: applicationId, environment });
};

export const trackNavigation: Monitoring['trackNavigation'] = (navigation) =>
  watchRoute(navigation, ({ name }) => void sendRecord('monitoring', { view: name }));

export const recordError: Monitoring['recordError'] = (thrown) =>
  void sendRecord('monitoring', { error: toError(thrown).message });
