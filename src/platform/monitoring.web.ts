import { sendRecord } from './browserRecords';
import { type Monitoring, watchRoute } from './monitoringTypes';

export const startMonitoring: Monitoring['startMonitoring'] = async (settings) => {
  const { environment, applicationId } = settings;
  void sendRecord('monitoring', { started: applicationId, environment });
};

export const trackNavigation: Monitoring['trackNavigation'] = (navigation) =>
  watchRoute(navigation, ({ name }) => void sendRecord('monitoring', { view: name }));
