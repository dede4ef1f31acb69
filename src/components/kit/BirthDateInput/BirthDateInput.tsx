import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DatePickerModal } from '@/components/kit/DatePickerModal/DatePickerModal';
import { describedBy, Field } from '@/components/kit/Form/Field';
import { type FieldOptions, useField } from '@/components/kit/Form/useField';
import { Input } from '@/components/kit/Input/Input';
import { isIos } from '@/config/constants';
import { MONTHMAP, toDateText, toLocalDate } from '@/utils/dates';

interface BirthDateInputProps extends Omit<FieldOptions<string>, 'updatedValue'> {
  label?: string;
}

const FIRST_DATE = new Date(1930, 0, 1);

/** A date of birth. The form holds it as year-month-day. */
export const BirthDateInput = ({ label, ...options }: BirthDateInputProps) => {
  const { defaultValue, disabled = false } = options;
  const { id, value, error, ref, onChange, validate } = useField(options);
  const [isOpen, setOpen] = useState(false);
  const [today] = useState(() => new Date());
  const [picked, setPicked] = useState('');
  const text = typeof value === 'string' ? value : '';
  const [year = '', month = '', day = ''] = text.split('-');

  // A date that was given may have to be changed, so she learns of it at once.
  const check = useEffectEvent(() => void validate());
  useEffect(() => {
    if (defaultValue) check();
  }, [defaultValue]);

  const choose = (date?: Date) => {
    // On an iPhone the wheels tell of every turn.
    if (!isIos) setOpen(false);
    if (!date) return;
    const next = toDateText(date);
    setPicked(next);
    onChange(next);
    void validate();
  };

  const boxes = [
    { name: 'Día', shown: text === picked ? day.replace(/^0/, '') : day, style: styles.day },
    { name: 'Mes', shown: MONTHMAP[Number(month) - 1] ?? '', style: styles.month },
    { name: 'Año', shown: year, style: styles.year },
  ];

  return (
    <Field id={id} label={label} message={error?.message}>
      <View style={styles.boxes}>
        {boxes.map(({ name, shown, style }, index) => (
          <Pressable
            key={name}
            {...describedBy(id)}
            ref={index === 0 ? ref : undefined}
            role="button"
            aria-label={`${name} ${shown}`.trim()}
            testID={index === 0 ? 'datePickerDayTestID' : undefined}
            disabled={disabled}
            style={style}
            onPress={() => setOpen(true)}
          >
            <View aria-hidden style={styles.box}>
              <Input
                label={name}
                placeholder={name}
                value={shown}
                status={error ? 'danger' : 'primary'}
                disabled={disabled}
                readOnly
                tabIndex={-1}
              />
            </View>
          </Pressable>
        ))}
      </View>
      <DatePickerModal
        isVisible={isOpen}
        handleClose={() => setOpen(false)}
        onChange={(_event, date) => choose(date)}
        value={toLocalDate(text) ?? today}
        minimumDate={FIRST_DATE}
        maximumDate={today}
        title={label?.replace(' *', '')}
      />
    </Field>
  );
};

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: 8 },
  day: { flex: 5 },
  month: { flex: 9 },
  year: { flex: 6 },
  box: { pointerEvents: 'none' },
});
