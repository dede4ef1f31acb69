import { areaIcon } from './drawing';

export const CredentialThin = areaIcon(
  'M5 8h21a3 3 0 0 1 3 3v13a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V11a3 3 0 0 1 3-3zm0 2h21a1 1 0 0 1 1 1v13a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V11a1 1 0 0 1 1-1zm7.5-6.5h6V8h-6zM8 14.8a2.3 2.3 0 1 0 4.6 0 2.3 2.3 0 1 0-4.6 0zm-2 7.7a4.3 4.3 0 0 1 8.6 0zM19 14h4a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1zm0 5h4a1 1 0 0 1 1 1v0a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1v0a1 1 0 0 1 1-1z',
  { box: [32, 32], unscaled: true, color: 'none' },
);
