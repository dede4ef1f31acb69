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

const dayOf = (text = '') => text.split(' ', 1)[0] ?? '';
const timeOf = (text: string) => text.slice(dayOf(text).length).trim();

/** The slots of one day, as the customer chooses among them. */
export const getHoursSchedulesRangeForOrder = (
  slots: ScheduleSlot[],
  day: Date,
): { label: string; slot: ScheduleSlot }[] => {
  const wanted = `${day.toISOString().slice(0, 10)} `;
  return slots
    .filter(({ start_date }) => start_date.startsWith(wanted))
    .map((slot) => ({ label: `${timeOf(slot.start_date)} - ${timeOf(slot.end_date)}`, slot }));
};

/** Midnight UTC of the day on which a slot starts; now, where there is none. */
const dateOf = (slot?: ScheduleSlot): Date => {
  const date = new Date(dayOf(slot?.start_date));
  return Number.isNaN(date.getTime()) ? new Date() : date;
};

export const getFirstDateSchedules = (slots: ScheduleSlot[]): Date => dateOf(slots[0]);
export const getLastDateSchedules = (slots: ScheduleSlot[]): Date => dateOf(slots.at(-1));

/** How an appointment names its time: to the minute. */
export const getAppointmentTime = ({ start_date }: ScheduleSlot): string => start_date.slice(0, 16);
