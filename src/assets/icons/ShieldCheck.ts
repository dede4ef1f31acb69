import { lineIcon } from './drawing';

export const ShieldCheck = lineIcon(
  'm12 2 8.5 3v6.3c0 5.2-3.5 8.9-8.5 10.7-5-1.8-8.5-5.5-8.5-10.7V5zm-4 9.8 2.9 2.9 5.3-5.6',
);
