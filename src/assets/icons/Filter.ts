import { lineIcon } from './drawing';

export const Filter = lineIcon('M3 8h26M8 16h16m-11 8h6', {
  box: [32, 32],
  strokeWidth: 2.5,
  adjustable: true,
});
