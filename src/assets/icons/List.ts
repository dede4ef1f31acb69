import { lineIcon } from './drawing';

export const List = lineIcon(
  'M3.6 6a.4.4 0 1 0 .8 0 .4.4 0 1 0-.8 0zm0 6a.4.4 0 1 0 .8 0 .4.4 0 1 0-.8 0zm0 6a.4.4 0 1 0 .8 0 .4.4 0 1 0-.8 0zM8.5 6H21M8.5 12H21M8.5 18H21',
);
