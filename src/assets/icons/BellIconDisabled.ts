import { canvasIcon } from './drawing';

export const BellIconDisabled = canvasIcon({
  areas:
    'M11 2a1.4 1.4 0 0 1 1.4 1.4v.5A6 6 0 0 1 17 9.7v3.8l1.7 2.4a1 1 0 0 1-.8 1.6H4.1a1 1 0 0 1-.8-1.6L5 13.5V9.7a6 6 0 0 1 4.6-5.8v-.5A1.4 1.4 0 0 1 11 2zM8.5 18.7h5a2.5 2.5 0 0 1-5 0z',
  paint: '#8E8F91',
});
