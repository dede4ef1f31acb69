import {
  fetchAndActivate as fetchAndActivateValues,
  getValue as getConfigValue,
  getRemoteConfig,
  setDefaults as setConfigDefaults,
  setConfigSettings,
} from '@react-native-firebase/remote-config';
import type { RemoteConfig } from './remoteConfigTypes';

export const setDefaults: RemoteConfig['setDefaults'] = async (values) => {
  await setConfigDefaults(getRemoteConfig(), values);
};

export const setSettings: RemoteConfig['setSettings'] = (settings) =>
  setConfigSettings(getRemoteConfig(), settings);

export const fetchAndActivate: RemoteConfig['fetchAndActivate'] = async () => {
  await fetchAndActivateValues(getRemoteConfig());
};

export const getValue: RemoteConfig['getValue'] = (key) => getConfigValue(getRemoteConfig(), key);
