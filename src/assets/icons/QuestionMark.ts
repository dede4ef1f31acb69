import { lineIcon } from './drawing';

export const QuestionMark = lineIcon(
  'M7 8.2a5 5 0 1 1 7.6 4.2c-1.7 1-2.6 2-2.6 3.6m-.35 4.4a.35.35 0 1 0 .7 0 .35.35 0 1 0-.7 0z',
  { strokeWidth: 2.25 },
);
