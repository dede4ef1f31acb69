import { areaIcon } from './drawing';

export const TruckThin = areaIcon(
  'M4.2 22H4V8.5a.5.5 0 0 1 .5-.5H17a.5.5 0 0 1 .5.5V22a1 1 0 0 0 2 0V8.5A2.5 2.5 0 0 0 17 6H4.5A2.5 2.5 0 0 0 2 8.5V22a2 2 0 0 0 2 2h.2a1 1 0 0 0 0-2zm8.5 2h5.6a1 1 0 0 0 0-2h-5.6a1 1 0 0 0 0 2z',
  { box: [32, 32], unscaled: true, color: 'none' },
);
