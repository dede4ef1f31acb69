import { lineIcon } from './drawing';

export const DigitalCatalog = lineIcon(
  'M6.5 2h11a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2h-11a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zm2 3.5h7a.5.5 0 0 1 .5.5v6a.5.5 0 0 1-.5.5h-7A.5.5 0 0 1 8 12V6a.5.5 0 0 1 .5-.5zm-.5 10h8m-5 3.3h2',
);
