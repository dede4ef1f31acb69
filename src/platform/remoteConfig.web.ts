import { configValueOf } from './configValue';
import { sandboxOrigin } from './origin';
import type { ConfigDefaults, RemoteConfig } from './remoteConfigTypes';

let defaults: ConfigDefaults = {};
let active: Record<string, unknown> = {};
let timeout = 60_000;

export const setDefaults: RemoteConfig['setDefaults'] = async (values) => {
  defaults = values;
};

/** The sandbox's values change at any moment, so a young set is fetched again too. */
export const setSettings: RemoteConfig['setSettings'] = async ({ fetchTimeMillis }) => {
  timeout = fetchTimeMillis;
};

export const fetchAndActivate: RemoteConfig['fetchAndActivate'] = async () => {
  const response = await fetch(`${sandboxOrigin}/sandbox/remote-config`, {
    signal: AbortSignal.timeout(timeout),
  });
  if (!response.ok) throw new Error(`Remote configuration answered ${response.status}`);
  active = await response.json();
};

export const getValue: RemoteConfig['getValue'] = (key) =>
  configValueOf(active[key] ?? defaults[key] ?? '');
