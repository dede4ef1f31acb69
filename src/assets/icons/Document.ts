import { lineIcon } from './drawing';

export const Document = lineIcon(
  'M22 10.5h-7a2 2 0 0 0-2 2v19a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-12zm0 0v9h9M17 25h10m-10 4h6',
  { box: [44, 44] },
);
