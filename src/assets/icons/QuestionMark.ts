import { lineIcon } from './drawing';

export const QuestionMark = lineIcon(
  'M7 8.2a5 5 0 1 1 7.6 4.2c-1.7 1-2.6 2-2.6 3.6m-.35 4.4h.7m-.35-.35v.7',
  { strokeWidth: 2.25 },
);
