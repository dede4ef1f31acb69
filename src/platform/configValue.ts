import type { ConfigValue } from './remoteConfigTypes';

const TRUE_TEXTS = ['1', 'true', 't', 'yes', 'y', 'on'];

/** Reads a value the way the configuration service does. */
export const configValueOf = (value: unknown): ConfigValue => {
  const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
  return {
    asString: () => text,
    asBoolean: () => TRUE_TEXTS.includes(text.toLowerCase()),
  };
};
