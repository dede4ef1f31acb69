import DateTimePicker from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

interface DatePickerProps {
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Without a date when the dialog was dismissed. */
  onChange: (event: { type: string }, date?: Date) => void;
}

/** The phone's own wheels: drawn in place on iOS, a dialog on Android. */
export const DatePicker = ({ value, minimumDate, maximumDate, onChange }: DatePickerProps) => {
  const picker = {
    value: atNoon(value),
    minimumDate: minimumDate && atNoon(minimumDate),
    maximumDate: maximumDate && atNoon(maximumDate),
    mode: 'date',
    display: 'spinner',
    testID: 'datePickerTestID',
    onValueChange: (_event: unknown, date: Date) => onChange({ type: 'set' }, date),
    onDismiss: () => onChange({ type: 'dismissed' }),
  } as const;
  return Platform.OS === 'ios' ? (
    <DateTimePicker {...picker} locale="es-MX" textColor="#000000" />
  ) : (
    <DateTimePicker {...picker} />
  );
};

/** The phone's calendar remembers other summer times than its script: at midnight they can differ by a day. */
const atNoon = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);
