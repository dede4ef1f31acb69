import { lineIcon } from './drawing';

export const PrintedCatalog = lineIcon(
  'M5.5 2h13A1.5 1.5 0 0 1 20 3.5v17a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 20.5v-17A1.5 1.5 0 0 1 5.5 2zm2 0v20M11 6.5h5.5M11 10h5.5M11 17.5h5.5',
);
