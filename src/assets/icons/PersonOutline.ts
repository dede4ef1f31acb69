import { canvasIcon } from './drawing';

export const PersonOutline = canvasIcon({
  areas:
    'M7 7.5a5 5 0 1 0 10 0 5 5 0 1 0-10 0zm1.9 0a3.1 3.1 0 1 0 6.2 0 3.1 3.1 0 1 0-6.2 0zM3 21.5v-1a7 6.5 0 0 1 7-6.5h4a7 6.5 0 0 1 7 6.5v1zm2-1.9h14a5 4.6 0 0 0-5-3.7h-4a5 4.6 0 0 0-5 3.7z',
  paint: '#49454F',
});
