import { areaIcon } from './drawing';

export const CardThin = areaIcon(
  'M5 6h21a3 3 0 0 1 3 3v13a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V9a3 3 0 0 1 3-3zM4 9a1 1 0 0 1 1-1h21a1 1 0 0 1 1 1v2H4zm0 5h23v8a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1zm4 4h4a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1H8a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1z',
  { box: [32, 32], unscaled: true, color: 'none' },
);
