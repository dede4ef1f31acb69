import { lineIcon } from './drawing';

export const List = lineIcon(
  'M3.6 6h.8M4 5.6v.8M3.6 12h.8m-.4-.4v.8M3.6 18h.8m-.4-.4v.8M8.5 6H21M8.5 12H21M8.5 18H21',
);
