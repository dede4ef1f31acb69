import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { DatePickerModal } from '@/components/kit/DatePickerModal/DatePickerModal';
import { Modal } from '@/components/kit/Modal/Modal';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { Unfolding } from '@/components/NotificationPopover/Unfolding';
import { SafeWindow } from '@/platform/safeArea';
import { changeFlows } from '@/platform/windowTurns';
import { showToastError } from '@/utils/toast';

const nothing = () => {};

/** What other tests have left open takes a moment to go. */
const othersGone = () => new Promise((resolve) => setTimeout(resolve, 600));

const Content = ({ onOpen }: { onOpen: () => void }) => {
  useEffect(onOpen, [onOpen]);
  return <Text>Elige una talla</Text>;
};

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

test('the button that closes a sheet over the whole screen stands below the clock', () => {
  render(
    <BottomSheetModal isVisible handleClose={nothing} fullScreen showCloseButton>
      <Text>Elige una talla</Text>
    </BottomSheetModal>,
  );
  // What is placed by its edges keeps clear of nothing by itself, but the box does in which it lies.
  const boxes = around(screen.getByLabelText('Cerrar')).filter(({ type }) => type === View);
  const [box] = boxes.filter(({ props }) => StyleSheet.flatten(props.style)?.flex === 1);
  expect(box && around(box).some(({ props }) => props.edges?.top === 'additive')).toBe(true);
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

test('in the shop, sheets and what the app itself has to say wait for each other, too', () => {
  const draw = (isUpdateShown: boolean) => (
    <SafeWindow>
      <Modal visible={isUpdateShown} accessibilityLabel="Nueva versión">
        <Text>Actualizar</Text>
      </Modal>
      <SafeWindow isLifted={false}>
        <BottomSheetModal isVisible handleClose={nothing}>
          <Text>Elige una tienda</Text>
        </BottomSheetModal>
      </SafeWindow>
    </SafeWindow>
  );
  const sheet = () => screen.queryByText('Elige una tienda');
  jest.useFakeTimers();
  render(draw(true));
  expect(sheet() === null).toBe(Platform.OS === 'ios');
  screen.rerender(draw(false));
  act(() => jest.advanceTimersByTime(1000));
  expect(sheet()).not.toBeNull();
  jest.useRealTimers();
});

test('a sheet over which a flow has opened is there again afterwards, and lets others follow', () => {
  const opened = jest.fn();
  const draw = (isCovered: boolean, open = 'Talla') => (
    <SafeWindow isCovered={isCovered}>
      <BottomSheetModal isVisible={open === 'Talla'} handleClose={nothing}>
        <Content onOpen={opened} />
      </BottomSheetModal>
      <BottomSheetModal isVisible={open === 'Bolsa'} handleClose={nothing}>
        <Text>Bolsa</Text>
      </BottomSheetModal>
    </SafeWindow>
  );
  const show = (...state: Parameters<typeof draw>) => {
    screen.rerender(draw(...state));
    act(() => jest.advanceTimersByTime(1000));
  };
  jest.useFakeTimers();
  render(draw(false));
  show(true);
  expect(opened).toHaveBeenCalledTimes(1);
  show(false);
  expect(opened).toHaveBeenCalledTimes(Platform.OS === 'ios' ? 2 : 1);
  show(true, 'Bolsa');
  expect(screen.queryByText('Bolsa') === null).toBe(Platform.OS === 'ios');
  show(false, 'Bolsa');
  expect(screen.queryByText('Bolsa')).not.toBeNull();
  jest.useRealTimers();
});

test('flows open and close once no window is open, and a sheet that is still wanted comes back', async () => {
  await othersGone();
  const opened = jest.fn();
  const change = jest.fn(() => screen.queryByText('Talla'));
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  jest.useFakeTimers();
  render(
    <SafeWindow>
      <BottomSheetModal isVisible handleClose={nothing}>
        <Content onOpen={opened} />
        <BottomSheetModal isVisible handleClose={nothing}>
          <Text>Talla</Text>
        </BottomSheetModal>
      </BottomSheetModal>
    </SafeWindow>,
  );
  act(() => {
    changeFlows(change);
    changeFlows(change);
  });
  if (Platform.OS === 'ios') {
    // One window after the other.
    wait(10);
    expect(screen.queryByText('Elige una talla')).not.toBeNull();
    wait(110);
    expect(change).not.toHaveBeenCalled();
    expect(screen.queryByText('Elige una talla')).toBeNull();
    wait(110);
    expect(change.mock.results.map(({ value }) => value)).toEqual([null, null]);
  }
  expect(change).toHaveBeenCalledTimes(2);
  wait(1000);
  expect(screen.queryByText('Talla')).not.toBeNull();
  jest.useRealTimers();
});

test('what waits for a sheet to go lets a flow open first: an iPhone shows one at a time', async () => {
  await othersGone();
  const openFlow = jest.fn();
  const draw = (isSheetOpen: boolean) => (
    <SafeWindow>
      <BottomSheetModal isVisible={isSheetOpen} handleClose={nothing}>
        <Text>Agregado a tu bolsa</Text>
      </BottomSheetModal>
      <Modal visible accessibilityLabel="Nueva versión">
        <Text>Actualizar</Text>
      </Modal>
    </SafeWindow>
  );
  const isWaiting = () => screen.queryByText('Actualizar') === null;
  jest.useFakeTimers();
  render(draw(true));
  act(() => changeFlows(openFlow));
  screen.rerender(draw(false));
  for (let time = 0; time < 500 && openFlow.mock.calls.length === 0; time += 10) {
    act(() => jest.advanceTimersByTime(10));
  }
  expect(openFlow).toHaveBeenCalledTimes(1);
  expect(isWaiting()).toBe(Platform.OS === 'ios');
  act(() => jest.advanceTimersByTime(1000));
  expect(isWaiting()).toBe(false);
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
  // An hour more or less doesn't change the day.
  expect(wheels()?.props.value).toEqual(new Date(2000, 0, 1, 12));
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
