import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { CartItem } from '@/components/CartItem/CartItem';
import { beginPlace, takeSecondHalf } from '@/platform/doubleTap';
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
  expect([touch(2200), touch(2400)]).toEqual([true, false]);
});

test('a double tap removes one line of the bag, not the next as well', () => {
  render(
    <Provider store={stateStore}>
      <View testID="app" onStartShouldSetResponderCapture={takeSecondHalf}>
        <CartItem displayType="edit" name="Bota" image="" color="Café" size="25" price={100} />
      </View>
    </Provider>,
  );
  expect(touch(3000)).toBe(false);
  fireEvent.press(screen.getByLabelText('Eliminar Bota'));
  expect(touch(3200)).toBe(true);
});
