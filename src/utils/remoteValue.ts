import { useSyncExternalStore } from 'react';
import { onRemoteConfigChange } from '@/config/remoteConfig';

/** A value of the remote configuration that the screen follows: `useRemoteValue(remoteConfigs.newFeatures)` */
export const useRemoteValue = <Value>(read: () => Value): Value =>
  useSyncExternalStore(onRemoteConfigChange, read);
