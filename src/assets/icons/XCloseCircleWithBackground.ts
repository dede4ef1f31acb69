import { discIcon } from './drawing';
import { xCloseCircleLines } from './XCloseCircle';

export const XCloseCircleWithBackground = discIcon(xCloseCircleLines);
