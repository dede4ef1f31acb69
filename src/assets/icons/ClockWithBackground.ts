import { clockLines } from './Clock';
import { discIcon } from './drawing';

export const ClockWithBackground = discIcon(clockLines);
