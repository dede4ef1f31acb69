import { lineIcon } from './drawing';

export const SmsIcon = lineIcon(
  'M4.5 3.5h15a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H12l-5 4v-4H4.5a2 2 0 0 1-2-2v-10a2 2 0 0 1 2-2zm2.95 7h.7m-.35-.35v.7m3.85-.35h.7m-.35-.35v.7m3.85-.35h.7m-.35-.35v.7',
);
