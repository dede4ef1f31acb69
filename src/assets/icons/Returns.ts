import { lineIcon } from './drawing';

export const Returns = lineIcon('M10.5 5.5 4 12l6.5 6.5M4 12h15a8 8 0 0 1 8 8v5.5', {
  box: [32, 32],
  unscaled: true,
  strokeWidth: 2,
  color: 'none',
});
