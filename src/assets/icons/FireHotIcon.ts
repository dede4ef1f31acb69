import { canvasIcon } from './drawing';

export const FireHotIcon = canvasIcon({
  areas:
    'M6.5.5C7.3 4 1 6.5 1 11.5a6 6 0 0 0 12 0c0-2.6-1.2-4.7-2.6-6-.2 1.5-.8 2.4-1.6 2.8.2-2.8-.6-6-2.3-7.8zm.7 9.3c1.3 1 2 2 2 3.3a2.2 2.2 0 0 1-4.4 0c0-1.5 1.7-1.9 2.4-3.3z',
  paint: '#BB373F',
  box: [14, 18],
});
