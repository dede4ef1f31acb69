import { lineIcon } from '@/assets/icons/drawing';

const eye =
  'M2 12s3.6-6.8 10-6.8S22 12 22 12s-3.6 6.8-10 6.8S2 12 2 12zM9 12a3 3 0 1 0 6 0 3 3 0 1 0-6 0';

export const EyeOpen = lineIcon(eye);
export const EyeClosed = lineIcon(`${eye}M4 20 20 4`);
