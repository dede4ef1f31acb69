import { ringIcon } from './drawing';

export const xCloseCircleLines = 'm5.5 5.5 13 13m0-13-13 13';

export const XCloseCircle = ringIcon(xCloseCircleLines);
