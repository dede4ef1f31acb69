import type { Icon } from './drawing';
import { icons } from './iconIndex';

const byLowerCase = new Map<string, Icon>(
  Object.entries(icons).map(([name, icon]) => [name.toLowerCase(), icon]),
);

/** The icon whose whole name is this text, in whatever case. */
export const findIcon = (name: string) => byLowerCase.get(name.toLowerCase());
