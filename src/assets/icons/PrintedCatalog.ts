import { lineIcon } from './drawing';

export const PrintedCatalog = lineIcon(
  'M5.5 2H19a1.5 1.5 0 0 1 1.5 1.5v17A1.5 1.5 0 0 1 19 22H5.5A1.5 1.5 0 0 1 4 20.5v-17A1.5 1.5 0 0 1 5.5 2zm2 0v20M11 6h6m-4.5 4.5-2 1.4.7 2 1.1-.2V18h3.4v-4.3l1.1.2.7-2-2-1.4a1.7 1.7 0 0 1-3 0z',
);
