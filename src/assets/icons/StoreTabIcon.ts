import { areaIcon } from './drawing';

export const StoreTabIcon = areaIcon(
  'M4.5 2h13a1.2 1.2 0 0 1 1.1.8L20.5 8a3.17 3.2 0 0 1-6.33 0 3.17 3.2 0 0 1-6.34 0A3.17 3.2 0 0 1 1.5 8l1.9-5.2A1.2 1.2 0 0 1 4.5 2zm.4 1.6L3.5 7.4h15l-1.4-3.8zM3.02 9h3.3a1.65 1.1 0 0 1-3.3 0zm6.33 0h3.3a1.65 1.1 0 0 1-3.3 0zm6.33 0h3.3a1.65 1.1 0 0 1-3.3 0zM3 12.4h1.6v6.4h3.3V14h6.2v4.8h3.3v-6.4H19v6.8a1.2 1.2 0 0 1-1.2 1.2H4.2A1.2 1.2 0 0 1 3 19.2zm6.5 3.2h3v4.8h-3z',
  { unscaled: true, color: 'none' },
);
