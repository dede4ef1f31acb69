import { lineIcon } from './drawing';

export const Catalogs = lineIcon(
  'M12 6.3C9.8 4.6 6.5 4 2.5 4.3v14c4-.3 7.3.3 9.5 2 2.2-1.7 5.5-2.3 9.5-2v-14c-4-.3-7.3.3-9.5 2zm0 0v14',
);
