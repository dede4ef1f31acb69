import { configValueOf } from './configValue';
import { sandboxOrigin } from './origin';
import type { ConfigDefaults, RemoteConfig } from './remoteConfigTypes';

type Values = Record<string, unknown>;

const STORAGE_KEY = 'remoteConfig';

/** Phones' service remembers what it fetched last, and so a new start looks like the last one. */
const readLast = (): Values => {
  try {
    return JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '{}') ?? {};
  } catch {
    return {};
  }
};

const keep = (values: Values) => {
  try {
    localStorage.setItem(STORAGE_KEY, JSON.stringify(values));
  } catch {
    // The next start begins with the defaults.
  }
};

let defaults: ConfigDefaults = {};
let active = readLast();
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
  const values: Values | null = await response.json();
  if (!values) throw new Error('Remote configuration answered nothing');
  active = values;
  keep(values);
};

export const getValue: RemoteConfig['getValue'] = (key) =>
  configValueOf(active[key] ?? defaults[key] ?? '');
