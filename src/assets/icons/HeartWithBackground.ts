import { discIcon } from './drawing';

export const HeartWithBackground = discIcon(
  'm12 20.5-8-8a5 5 0 0 1 7-7.1l1 1 1-1a5 5 0 0 1 7 7.1z',
);
