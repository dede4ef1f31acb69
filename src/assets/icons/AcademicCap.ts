import { discIcon } from './drawing';

export const AcademicCap = discIcon(
  'M12 4.5 1.5 9.7 12 15l10.5-5.3zm-6 7.8v5c3 2.9 9 2.9 12 0v-5m4.5-2.6v6',
);
