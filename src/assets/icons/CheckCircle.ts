import { lineIcon } from './drawing';

export const CheckCircle = lineIcon('M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zm5.5.3 3.1 3.1 6-6.4');
