import { lineIcon } from './drawing';

export const bagLines =
  'M5 7.8h14l1.3 11.5a1.6 1.6 0 0 1-1.6 1.7H5.3a1.6 1.6 0 0 1-1.6-1.7zM8.4 11V6.6a3.6 3.6 0 0 1 7.2 0V11';

export const Bag = lineIcon(bagLines);
