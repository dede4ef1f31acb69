import { useEffect } from 'react';
import { update } from '@/components/UpdateAppModal/UpdatePrompt';
import { fetchRemoteConfig, onRemoteConfigChange, remoteConfigs } from '@/config/remoteConfig';
import { isForceUpdate, isSimpleUpdate } from '@/utils/appUpdate';
import { oweReading } from '@/utils/owedReadings';

/** Once per start, looks whether there is a newer version of the app. */
export const UpdateCheck = () => {
  useEffect(() => {
    void readConfiguration();
    return onRemoteConfigChange(() => {
      const versions = remoteConfigs.appVersion();
      try {
        if (isForceUpdate(versions)) update.set('forced');
        else if (isSimpleUpdate(versions)) update.set('simple');
      } catch {
        // Who else follows the configuration hears of it all the same.
        warn();
      }
    });
  }, []);
  return null;
};

const readConfiguration = () =>
  fetchRemoteConfig().catch(() => {
    oweReading('configuration', readConfiguration);
    warn();
  });

const warn = () => {
  // biome-ignore lint/suspicious/noConsole: for developers; released apps keep it silent
  console.warn('Remote config could not be retrieved');
};
