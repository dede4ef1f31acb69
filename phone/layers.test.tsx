import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { DatePickerModal } from '@/components/kit/DatePickerModal/DatePickerModal';
import { Modal } from '@/components/kit/Modal/Modal';
import { ToastHost } from '@/components/kit/Toast/ToastHost';
import { Unfolding } from '@/components/NotificationPopover/Unfolding';
import { openForeignWindow } from '@/platform/windowTurns';
import { showToastError } from '@/utils/toast';
import { system } from './systemWindow';

const nothing = () => {};

/** What the test before has left open takes a moment to go. */
beforeEach(() => new Promise((goOn) => setTimeout(goOn, 600)));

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

describe('windows', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    screen.unmount();
    act(() => jest.advanceTimersByTime(2000));
    jest.useRealTimers();
  });
  const wait = (time = 1000) => act(() => jest.advanceTimersByTime(time));
  const isIos = Platform.OS === 'ios';

  test('one that follows another opens as well, on iPhones once the first is gone', () => {
    const draw = (open: string) => (
      <>
        <Modal visible={open === 'Aviso'} accessibilityLabel="Aviso">
          <Text>Aviso</Text>
        </Modal>
        <BottomSheetModal isVisible={open === 'Bolsa'} handleClose={nothing}>
          <Text>Bolsa</Text>
        </BottomSheetModal>
      </>
    );
    const isOpen = (name: string) => screen.queryByText(name) !== null;
    render(draw('Aviso'));
    expect(isOpen('Aviso')).toBe(true);
    screen.rerender(draw('Bolsa'));
    expect([isOpen('Aviso'), isOpen('Bolsa')]).toEqual([false, !isIos]);
    wait();
    expect(isOpen('Bolsa')).toBe(true);
  });

  test('one whose page is covered goes, lets others in, and is there again afterwards', () => {
    const listeners = new Set<() => void>();
    let isFocused = true;
    const page = {
      isFocused: () => isFocused,
      addListener: (_type: string, listener: () => void) => {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    };
    const cover = (isCovered: boolean) => {
      isFocused = !isCovered;
      act(() => {
        for (const listener of listeners) listener();
      });
      wait();
    };
    const opened = jest.fn();
    render(
      <>
        <NavigationContext value={page as never}>
          <BottomSheetModal isVisible handleClose={nothing}>
            <Content onOpen={opened} />
          </BottomSheetModal>
        </NavigationContext>
        <BottomSheetModal isVisible handleClose={nothing}>
          <Text>Bolsa</Text>
        </BottomSheetModal>
      </>,
    );
    const open = () =>
      ['Elige una talla', 'Bolsa'].filter((text) => screen.queryByText(text) !== null);
    expect(open()).toEqual(isIos ? ['Elige una talla'] : ['Elige una talla', 'Bolsa']);
    cover(true);
    expect(open()).toEqual(['Bolsa']);
    cover(false);
    expect(opened).toHaveBeenCalledTimes(isIos ? 1 : 2);
  });

  test('one that the system has dropped is asked for again', () => {
    const opened = jest.fn();
    system.showsWindows = false;
    render(
      <BottomSheetModal isVisible handleClose={nothing}>
        <Content onOpen={opened} />
      </BottomSheetModal>,
    );
    system.showsWindows = true;
    for (let seconds = 0; seconds < 5; seconds += 1) wait();
    expect(opened).toHaveBeenCalledTimes(isIos ? 2 : 1);
    expect(screen.queryByText('Elige una talla')).not.toBeNull();
  });

  test('what a package opens waits on iPhones until a sheet is gone, and may lie over one', async () => {
    const draw = (isOpen: boolean) => (
      <BottomSheetModal isVisible={isOpen} handleClose={nothing}>
        <Text>Compartir</Text>
      </BottomSheetModal>
    );
    const share = jest.fn(async () => {});
    const hear = () => act(() => jest.advanceTimersByTimeAsync(10));
    render(draw(true));
    void openForeignWindow(share);
    await hear();
    expect(share).toHaveBeenCalledTimes(1);

    wait();
    screen.rerender(draw(false));
    void openForeignWindow(share);
    await hear();
    expect(share).toHaveBeenCalledTimes(isIos ? 1 : 2);
    wait();
    await hear();
    expect(share).toHaveBeenCalledTimes(2);
  });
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
  await screen.findByTestId('datePickerTestID');
});
