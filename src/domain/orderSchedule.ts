/** A time at which a store can hand an order over: "2024-05-10 10:00", in the store's time. */
export interface ScheduleSlot {
  start_date: string;
  end_date: string;
}

/** The appointment that was booked for an order. */
export interface OrderSchedule {
  /** The customer shows it at the store. */
  collect_code: string;
  scheduled_formatted_date: string;
}

// A day stays the text that it is, "2024-05-10": as a moment, it would be another one elsewhere.

const dayOf = (text: string) => text.split(' ', 1)[0] ?? '';
const timeOf = (text: string) => text.slice(dayOf(text).length).trim();

/** The slots of one day, as the customer chooses among them. */
export const getHoursSchedulesRangeForOrder = (
  slots: ScheduleSlot[],
  day: string,
): { label: string; slot: ScheduleSlot }[] =>
  slots
    .filter(({ start_date }) => dayOf(start_date) === day)
    .map((slot) => ({ label: `${timeOf(slot.start_date)} - ${timeOf(slot.end_date)}`, slot }));

// The backend may list them in any order.
const daysOf = (slots: ScheduleSlot[]) => slots.map(({ start_date }) => dayOf(start_date)).sort();

/** Empty, where there is no slot. */
export const getFirstDateSchedules = (slots: ScheduleSlot[]): string => daysOf(slots)[0] ?? '';
export const getLastDateSchedules = (slots: ScheduleSlot[]): string => daysOf(slots).at(-1) ?? '';

/** How an appointment names its time: to the minute. */
export const getAppointmentTime = ({ start_date }: ScheduleSlot): string => start_date.slice(0, 16);
