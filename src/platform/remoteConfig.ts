import {
  fetchAndActivate as fetchAndActivateValues,
  getValue as getConfigValue,
  getRemoteConfig,
  setDefaults as setConfigDefaults,
  setConfigSettings,
} from '@react-native-firebase/remote-config';
import { configValueOf } from './configValue';
import type { ConfigDefaults, RemoteConfig } from './remoteConfigTypes';

let defaults: ConfigDefaults = {};

export const setDefaults: RemoteConfig['setDefaults'] = async (values) => {
  defaults = values;
  await setConfigDefaults(getRemoteConfig(), values);
};

export const setSettings: RemoteConfig['setSettings'] = (settings) =>
  setConfigSettings(getRemoteConfig(), settings);

export const fetchAndActivate: RemoteConfig['fetchAndActivate'] = async () => {
  await fetchAndActivateValues(getRemoteConfig());
};

export const getValue: RemoteConfig['getValue'] = (key) => {
  const value = getConfigValue(getRemoteConfig(), key);
  // The service takes a moment to learn the defaults, and the first screens read them at once.
  return value.getSource() === 'static' ? configValueOf(defaults[key] ?? '') : value;
};
