import { lineIcon } from './drawing';

export const Info = lineIcon(
  'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm10-1v5.8m-.3-9.5a.3.3 0 1 0 .6 0 .3.3 0 1 0-.6 0z',
);
