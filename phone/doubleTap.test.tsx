import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { CartItem } from '@/components/CartItem/CartItem';
import { Button } from '@/components/kit/Button/Button';
import { beginPlace, endTouch, takeSecondHalf } from '@/platform/doubleTap';
import { openLayer } from '@/platform/layers';
import { stateStore } from '@/state/store';

const touch = (timestamp: number, pageY = 60): boolean =>
  screen.getByTestId('app').props.onStartShouldSetResponderCapture({
    nativeEvent: { pageX: 30, pageY, timestamp },
  });

test('only a double tap that has changed the screen loses its second half', () => {
  render(<View testID="app" onStartShouldSetResponderCapture={takeSecondHalf} />);
  // Plus, and plus again.
  expect([touch(1000), touch(1150)]).toEqual([false, false]);
  beginPlace();
  expect([touch(1300), touch(1340, 400)]).toEqual([true, false]);

  const close = openLayer();
  expect(touch(2000)).toBe(false);
  close();
  // Who taps three or four times in haste means the same with all of them.
  expect([touch(2200), touch(2450), touch(2700), touch(3100)]).toEqual([true, true, true, false]);
});

test('a double tap, even a slow one, removes one line of the bag; who goes on to the next removes that', () => {
  render(
    <Provider store={stateStore}>
      <View testID="app" onStartShouldSetResponderCapture={takeSecondHalf} onTouchEnd={endTouch}>
        <CartItem displayType="edit" name="Bota" image="" color="Café" size="25" price={100} />
      </View>
    </Provider>,
  );
  const letGo = (timestamp: number) =>
    fireEvent(screen.getByTestId('app'), 'touchEnd', { nativeEvent: { timestamp } });
  expect(touch(3000)).toBe(false);
  letGo(3090);
  fireEvent.press(screen.getByLabelText('Eliminar Bota, talla 25'));
  expect(touch(3420)).toBe(true);
  letGo(3510);
  expect(touch(3900)).toBe(false);
});

const Steps = () => {
  const [step, setStep] = useState(1);
  return (
    <Button key={step} onPress={() => setStep(step + 1)}>
      {`Paso ${step}`}
    </Button>
  );
};

test('three quick taps go one step on, where the next button takes the place of the last', () => {
  render(
    <View testID="app" onStartShouldSetResponderCapture={takeSecondHalf}>
      <Steps />
    </View>,
  );
  expect(touch(5000)).toBe(false);
  fireEvent.press(screen.getByText('Paso 1'), { nativeEvent: { timestamp: 5050 } });
  expect(screen.getByText('Paso 2')).toBeOnTheScreen();
  expect([touch(5240), touch(5480), touch(5900)]).toEqual([true, true, false]);
});

test('both taps of a busy phone, handed over at once, are one press; the next ones count', async () => {
  const press = jest.fn();
  render(<Button onPress={press}>Pagar</Button>);
  const tap = () =>
    fireEvent.press(screen.getByText('Pagar'), { nativeEvent: { timestamp: 9000 } });
  await waitFor(() => expect(screen.getByRole('button')).toBeEnabled());
  act(() => {
    tap();
    tap();
  });
  expect(press).toHaveBeenCalledTimes(1);
  await act(async () => {});
  tap();
  expect(press).toHaveBeenCalledTimes(2);
});
