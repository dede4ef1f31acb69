import { Colors } from '@/theme/colors';
import { areaIcon } from './drawing';

export const PhoneIcon = areaIcon(
  'M5 1h14a4 4 0 0 1 4 4v32a4 4 0 0 1-4 4H5a4 4 0 0 1-4-4V5a4 4 0 0 1 4-4zM4 5h16a1 1 0 0 1 1 1v27a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1zm6.9 31.5h2.2a.9.9 0 0 1 .9.9v0a.9.9 0 0 1-.9.9h-2.2a.9.9 0 0 1-.9-.9v0a.9.9 0 0 1 .9-.9zM9 13.52a.8.8 0 0 1 1.25-.66l5.79 3.98a.8.8 0 0 1 0 1.32l-5.79 3.98A.8.8 0 0 1 9 21.48zM5.9 28h5.2a.9.9 0 0 1 .9.9v0a.9.9 0 0 1-.9.9H5.9a.9.9 0 0 1-.9-.9v0a.9.9 0 0 1 .9-.9zm8 0h4.2a.9.9 0 0 1 .9.9v0a.9.9 0 0 1-.9.9h-4.2a.9.9 0 0 1-.9-.9v0a.9.9 0 0 1 .9-.9z',
  { box: [24, 42], color: Colors.WHITE, strokeWidth: 0.2 },
);
