import { areaIcon } from './drawing';

/** A sheet with its lower left corner folded, and two rows on it. */
export const ShoppingListIcon = areaIcon(
  'M6.5 2h12A2.5 2.5 0 0 1 21 4.5v15a2.5 2.5 0 0 1-2.5 2.5H9.7a2 2 0 0 1-1.42-.59l-3.69-3.69A2 2 0 0 1 4 16.3V4.5A2.5 2.5 0 0 1 6.5 2zm0 1.75a.75.75 0 0 0-.75.75v10.75h2.5a2.5 2.5 0 0 1 2.5 2.5v2.5h7.75a.75.75 0 0 0 .75-.75v-15a.75.75 0 0 0-.75-.75zm.49 13.25 2.01 2.01v-1.26a.75.75 0 0 0-.75-.75zM7.5 8a1 1 0 1 0 2 0 1 1 0 1 0-2 0zm3.5-.875h6v1.75h-6zM7.5 12a1 1 0 1 0 2 0 1 1 0 1 0-2 0zm3.5-.875h6v1.75h-6z',
);
