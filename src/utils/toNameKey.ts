import { withoutAccents } from './withoutAccents';

/** The same for a name however it is written. */
export const toNameKey = (name: string): string =>
  withoutAccents(name).toLowerCase().trim().replace(/\s+/g, ' ');
