import { useEffect, useState } from 'react';
import { fetchRemoteConfig, remoteConfigs } from '@/config/remoteConfig';
import { isForceUpdate, isSimpleUpdate } from '@/utils/appUpdate';
import { lazyPiece } from '@/utils/lazyPiece';

const UpdateAppModal = lazyPiece(
  async () => (await import('@/components/UpdateAppModal/UpdateAppModal')).UpdateAppModal,
);

/** Once per start, tells whoever uses an old version of the app that there is a newer one. */
export const UpdatePrompt = () => {
  const [update, setUpdate] = useState<'forced' | 'simple'>();

  useEffect(() => {
    const check = async () => {
      await fetchRemoteConfig();
      const versions = remoteConfigs.appVersion();
      if (isForceUpdate(versions)) setUpdate('forced');
      else if (isSimpleUpdate(versions)) setUpdate('simple');
    };
    check().catch(() => {
      // biome-ignore lint/suspicious/noConsole: for developers; released apps keep it silent
      console.warn('Remote config could not be retrieved');
    });
  }, []);

  return update && <UpdateAppModal visible isForceUpdate={update === 'forced'} />;
};
