import { areaIcon } from './drawing';

export const Orders = areaIcon(
  'M6 5a2 2 0 0 1 2-2h15a2 2 0 0 1 2 2v23l-3.17-2.5-3.17 2.5-3.16-2.5-3.17 2.5-3.17-2.5L6 28zm2 0v18.87l1.17-.92 3.16 2.5 3.17-2.5 3.17 2.5 3.16-2.5 1.17.92V5zm4 4.5h7a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1h-7a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1zm0 5.5h7a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1h-7a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1z',
  { box: [32, 32], unscaled: true, color: 'none' },
);
