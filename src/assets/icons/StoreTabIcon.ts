import { areaIcon } from './drawing';

export const StoreTabIcon = areaIcon(
  'M4.5 2h13a1.2 1.2 0 0 1 1.1.8L20.5 8a3.17 3.2 0 0 1-6.33 0 3.17 3.2 0 0 1-6.34 0A3.17 3.2 0 0 1 1.5 8l1.9-5.2A1.2 1.2 0 0 1 4.5 2zM5 3.8 3.8 7.2h14.4L17 3.8zm-2.1 8.7h1.8v6.1h3.1v-4.7h6.4v4.7h3.1v-6.1h1.8v6.7a1.2 1.2 0 0 1-1.2 1.2H4.1a1.2 1.2 0 0 1-1.2-1.2zm6.7 3.2h2.8v4.7H9.6z',
  { unscaled: true, color: 'none' },
);
