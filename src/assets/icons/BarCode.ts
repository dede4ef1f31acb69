import { areaIcon } from './drawing';

export const BarCode = areaIcon(
  'M3 10V6a3 3 0 0 1 3-3h4v2H6a1 1 0 0 0-1 1v4zm18-7h4a3 3 0 0 1 3 3v4h-2V6a1 1 0 0 0-1-1h-4zm7 18v4a3 3 0 0 1-3 3h-4v-2h4a1 1 0 0 0 1-1v-4zm-18 7H6a3 3 0 0 1-3-3v-4h2v4a1 1 0 0 0 1 1h4zM8 9h2v13H8zm3.5 0h1v13h-1zM14 9h2.5v13H14zm4 0h1v13h-1zm2.5 0H23v13h-2.5z',
  { box: [32, 32], unscaled: true, color: 'none' },
);
