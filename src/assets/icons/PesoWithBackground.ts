import { discIcon } from './drawing';

export const pesoLines =
  'M17 7.4c-.7-1.9-2.4-2.8-5-2.8-3 0-5 1.4-5 3.6 0 5.3 10.3 2.3 10.3 7.6 0 2.2-2.1 3.6-5.3 3.6-2.8 0-4.9-1-5.4-3M12 2v20';

export const PesoWithBackground = discIcon(pesoLines);
