export type ConfigDefaults = Record<string, string | number | boolean>;

export interface ConfigValue {
  asString(): string;
  asBoolean(): boolean;
}

export interface RemoteConfig {
  setDefaults(values: ConfigDefaults): Promise<void>;
  setSettings(settings: {
    minimumFetchIntervalMillis: number;
    fetchTimeMillis: number;
  }): Promise<void>;
  /** Fails when no answer comes in time; what was active stays active. */
  fetchAndActivate(): Promise<void>;
  /** The fetched value, else the default. */
  getValue(key: string): ConfigValue;
}
