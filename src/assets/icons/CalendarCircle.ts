import { calendarLines } from './Calendar';
import { ringIcon } from './drawing';

export const CalendarCircle = ringIcon(calendarLines);
