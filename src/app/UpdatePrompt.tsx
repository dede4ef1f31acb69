import { useEffect, useState } from 'react';
import { fetchRemoteConfig, onRemoteConfigChange, remoteConfigs } from '@/config/remoteConfig';
import { isForceUpdate, isSimpleUpdate } from '@/utils/appUpdate';
import { lazyPiece } from '@/utils/lazyPiece';
import { oweReading } from '@/utils/owedReadings';

const UpdateAppModal = lazyPiece(
  async () => (await import('@/components/UpdateAppModal/UpdateAppModal')).UpdateAppModal,
);

/** Looks for a newer version of the app once a start, and tells whoever uses an old one. */
export const UpdatePrompt = () => {
  const [update, setUpdate] = useState<'forced' | 'simple'>();

  useEffect(() => {
    void readConfiguration();
    return onRemoteConfigChange(() => {
      const versions = remoteConfigs.appVersion();
      try {
        if (isForceUpdate(versions)) setUpdate('forced');
        else if (isSimpleUpdate(versions)) setUpdate('simple');
      } catch {
        // Who else follows the configuration hears of it all the same.
        warn();
      }
    });
  }, []);

  return update && <UpdateAppModal visible isForceUpdate={update === 'forced'} />;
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
