import { lineIcon } from './drawing';

export const DigitalCatalog = lineIcon(
  'M4 4h16a2.5 2.5 0 0 1 2.5 2.5v11A2.5 2.5 0 0 1 20 20H4a2.5 2.5 0 0 1-2.5-2.5v-11A2.5 2.5 0 0 1 4 4zm8 5c-1.4-1-3.3-1.4-6-1.4v7.7c2.7 0 4.6.4 6 1.4 1.4-1 3.3-1.4 6-1.4V7.6c-2.7 0-4.6.4-6 1.4zm0 0v7.7',
);
