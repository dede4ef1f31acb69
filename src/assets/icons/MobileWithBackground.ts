import { discIcon } from './drawing';

export const MobileWithBackground = discIcon(
  'M8.5 1.5h7A2.5 2.5 0 0 1 18 4v16a2.5 2.5 0 0 1-2.5 2.5h-7A2.5 2.5 0 0 1 6 20V4a2.5 2.5 0 0 1 2.5-2.5zm2.2 17.3h2.6',
);
