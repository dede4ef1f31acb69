import { areaIcon } from './drawing';

export const TableIcon = areaIcon(
  'M6 4h19a3 3 0 0 1 3 3v17a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3zm0 2h19a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1V7a1 1 0 0 1 1-1zm-1 6h5.67v5.5H5zm7.67 0h5.67v5.5h-5.67zm7.67 0h5.67v5.5h-5.67zM5 19.5h5.67V25H5zm7.67 0h5.67V25h-5.67zm7.67 0h5.67V25h-5.67z',
  { box: [32, 32], unscaled: true, color: 'none' },
);
