import { lineIcon } from './drawing';

export const clipLines =
  'm18.66 11.06-5.98 7.13a4.5 4.5 0 0 1-6.9-5.79l6.63-7.89a3.2 3.2 0 0 1 4.9 4.12l-6.3 7.5a1.8 1.8 0 0 1-2.75-2.31l5.65-6.74';

export const Clip = lineIcon(clipLines);
