import { lineIcon } from './drawing';

export const KeyboardIcon = lineIcon(
  'M3.5 4.5h17a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2h-17a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2zM5.55 9h.5m-.25-.25v.5M9.65 9h.5m-.25-.25v.5M13.85 9h.5m-.25-.25v.5M17.95 9h.5m-.25-.25v.5M5.55 12h.5m-.25-.25v.5M9.65 12h.5m-.25-.25v.5m3.95-.25h.5m-.25-.25v.5m3.85-.25h.5m-.25-.25v.5M8 15.8h8',
);
