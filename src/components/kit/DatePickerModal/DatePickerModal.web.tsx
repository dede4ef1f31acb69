import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { Button } from '@/components/kit/Button/Button';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { sheetBody } from '@/theme/sheetPadding';
import { MONTHMAP } from '@/utils/dates';
import { changeDate, getChoices, toMonth } from './dateParts';
import type { DatePickerModalProps } from './datePickerTypes';
import { Wheel } from './Wheel.web';

/** Asks for a date the way an Android phone does: its answer comes when she accepts. */
export const DatePickerModal = ({
  isVisible,
  title = 'Elige una fecha',
  ...props
}: DatePickerModalProps) => (
  <BottomSheetModal
    isVisible={isVisible}
    handleClose={() => props.onChange({ type: 'dismissed' })}
    // A finger that turns a wheel back to its start must not close the sheet.
    swipeDirection={null}
    showCloseButton
    title={title}
  >
    <Wheels {...props} />
  </BottomSheetModal>
);

const toOption = (value: number) => ({ value, label: String(value) });

const Wheels = ({
  value = new Date(),
  minimumDate = new Date(1900, 0, 1),
  maximumDate = new Date(2100, 11, 31),
  onChange,
}: Omit<DatePickerModalProps, 'isVisible' | 'title'>) => {
  const [date, setDate] = useState(() => changeDate(value, {}, minimumDate, maximumDate));
  const { days, months, years } = getChoices(date, minimumDate, maximumDate);
  const turn = (part: Parameters<typeof changeDate>[1]) =>
    setDate((current) => changeDate(current, part, minimumDate, maximumDate));

  return (
    <CustomScrollView contentContainerStyle={styles.content} testID="datePickerTestID">
      <View style={styles.wheels}>
        <Wheel
          label="Día"
          options={days.map(toOption)}
          value={date.getDate()}
          onChange={(day) => turn({ day })}
        />
        <Wheel
          label="Mes"
          options={months.map((month) => ({ value: month, label: MONTHMAP[month % 12] ?? '' }))}
          value={toMonth(date)}
          onChange={(month) => turn({ month })}
        />
        <Wheel
          label="Año"
          options={years.map(toOption)}
          value={date.getFullYear()}
          onChange={(year) => turn({ year })}
        />
      </View>
      <Button size="large" onPress={() => onChange({ type: 'set' }, date)}>
        Aceptar
      </Button>
    </CustomScrollView>
  );
};

const styles = StyleSheet.create({
  content: sheetBody,
  wheels: { flexDirection: 'row', marginVertical: 24 },
});
