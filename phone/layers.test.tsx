import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Platform, StyleSheet, Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { BottomSheetModal } from '@/components/BottomSheetModal/BottomSheetModal';
import { DatePickerModal } from '@/components/DatePickerModal/DatePickerModal';
import { Unfolding } from '@/components/NotificationPopover/Unfolding';
import { ToastHost } from '@/components/Toast/ToastHost';
import { SafeWindow } from '@/platform/safeArea';
import { showToastError } from '@/utils/toast';

const nothing = () => {};

/** What lies around it, from the nearest on. */
const around = (node: ReactTestInstance): ReactTestInstance[] =>
  node.parent ? [node.parent, ...around(node.parent)] : [];

const keepsClearOfStatusBar = (text: string) =>
  around(screen.getByText(text)).some(({ props }) => props.edges?.top === 'additive');

test('toasts and sheets keep clear of the status bar, and a toast lies on top', () => {
  render(
    <>
      <ToastHost />
      <BottomSheetModal isVisible handleClose={nothing} testID="sheet">
        <Text>Elige una talla</Text>
      </BottomSheetModal>
    </>,
  );
  act(() => showToastError('No se pudo guardar'));
  expect(keepsClearOfStatusBar('Elige una talla')).toBe(true);
  expect(keepsClearOfStatusBar('No se pudo guardar')).toBe(true);
  expect(around(screen.getByText('No se pudo guardar'))).toContain(screen.getByTestId('sheet'));
});

test('a sheet that follows another one opens as well, on iPhones once the first is gone', () => {
  jest.useFakeTimers();
  const draw = (open: string) => (
    <SafeWindow>
      {['Talla', 'Bolsa'].map((name) => (
        <BottomSheetModal key={name} isVisible={name === open} handleClose={nothing} testID={name}>
          <Text>{name}</Text>
        </BottomSheetModal>
      ))}
    </SafeWindow>
  );
  const windows = () =>
    ['Talla', 'Bolsa'].filter((name) =>
      screen.queryByTestId(name, { includeHiddenElements: true }),
    );
  render(draw('Talla'));
  expect(windows()).toEqual(['Talla']);
  screen.rerender(draw('Bolsa'));
  expect(windows()).toEqual(Platform.OS === 'ios' ? [] : ['Bolsa']);
  act(() => jest.advanceTimersByTime(1000));
  expect(windows()).toEqual(['Bolsa']);
  jest.useRealTimers();
});

test('a notice makes room for itself, and gives it back', () => {
  jest.useFakeTimers();
  const draw = (isOpen: boolean) => (
    <Unfolding isOpen={isOpen} height={70} style={null}>
      <Text>Tu membresía vence pronto</Text>
    </Unfolding>
  );
  const wait = () => {
    act(() => jest.advanceTimersByTime(3000));
    const notice = around(screen.getByText(/membresía/, { includeHiddenElements: true }))[1];
    return Math.round(StyleSheet.flatten(notice?.props.style).height);
  };
  render(draw(true));
  expect(wait()).toBe(70);
  screen.rerender(draw(false));
  expect(wait()).toBe(0);
  expect(screen.queryByText(/membresía/)).toBeNull();
  jest.useRealTimers();
});

test('the date wheels hand on what she chooses, each time that they are asked for', async () => {
  const change = jest.fn();
  const draw = (isVisible: boolean) => (
    <DatePickerModal
      isVisible={isVisible}
      handleClose={nothing}
      onChange={change}
      value={new Date(2000, 0, 1)}
    />
  );
  const wheels = () => screen.queryByTestId('datePickerTestID');
  render(draw(true));
  const birthday = new Date(1990, 4, 17);
  fireEvent(screen.getByTestId('datePickerTestID'), 'valueChange', {}, birthday);
  expect(change).toHaveBeenCalledWith({ type: 'set' }, birthday);

  if (Platform.OS === 'ios') {
    await userEvent.press(screen.getByRole('button'));
    expect(wheels()).toBeNull();
  }
  screen.rerender(draw(false));
  expect(wheels()).toBeNull();
  screen.rerender(draw(true));
  expect(wheels()).not.toBeNull();
});
