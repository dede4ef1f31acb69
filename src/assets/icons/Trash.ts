import { lineIcon } from './drawing';

export const Trash = lineIcon(
  'M1.5 5h15M6 5V3a1.5 1.5 0 0 1 1.5-1.5h3A1.5 1.5 0 0 1 12 3v2M3.2 5l.7 12.9a1.7 1.7 0 0 0 1.7 1.6h6.8a1.7 1.7 0 0 0 1.7-1.6L14.8 5M7.2 9.3V15m3.6-5.7V15',
  { box: [18, 21], strokeWidth: 2, color: 'none' },
);
