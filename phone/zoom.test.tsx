import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { DeviceEventEmitter, Platform, StyleSheet, View } from 'react-native';
import {
  type PanGesture,
  type PinchGesture,
  State,
  type TapGesture,
} from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { setGestureState } from 'react-native-reanimated';
import { ZoomableView } from '@/components/kit/ZoomableView/ZoomableView';
import type { ZoomHandle } from '@/components/kit/ZoomableView/zoomTypes';

const pinchTo = (scale: number) =>
  act(async () =>
    fireGestureHandler<PinchGesture>(getByGestureTestId('pinch'), [
      { focalX: 150, focalY: 200, scale: 1, numberOfPointers: 2 },
      { focalX: 150, focalY: 200, scale, numberOfPointers: 2 },
    ]),
  );

test('the list around a page stands still for as long as the page is enlarged', async () => {
  const handle = createRef<ZoomHandle>();
  let told: ZoomHandle | null = null;
  const onZoom = jest.fn(() => {
    told = handle.current;
  });
  render(
    <ZoomableView ref={handle} width={300} height={400} onZoom={onZoom}>
      <View />
    </ZoomableView>,
  );
  await pinchTo(2);
  await pinchTo(1.2);
  expect(onZoom.mock.calls).toEqual([[true]]);
  await pinchTo(0.1);
  expect(onZoom.mock.calls).toEqual([[true], [false]]);

  await act(async () =>
    fireGestureHandler<TapGesture>(getByGestureTestId('doubleTap'), [{ x: 10, y: 10 }]),
  );
  await act(async () =>
    fireGestureHandler<PanGesture>(getByGestureTestId('pan'), [{ translationX: 50 }]),
  );
  expect(onZoom).toHaveBeenLastCalledWith(true);
  // A header that makes it whole again was handed the way when the zoom began.
  await act(async () => told?.reset());
  expect(onZoom).toHaveBeenLastCalledWith(false);

  await pinchTo(2);
  expect(onZoom).toHaveBeenLastCalledWith(true);
  screen.unmount();
  expect(onZoom).toHaveBeenLastCalledWith(false);
});

test('two fingers take the page from the list, and enlarge what lies between them', async () => {
  render(
    <ZoomableView width={300} height={400}>
      <View />
    </ZoomableView>,
  );
  const { handlerTag } = getByGestureTestId('pinch');
  const touch = (numberOfTouches: number) =>
    DeviceEventEmitter.emit('onGestureHandlerEvent', { handlerTag, numberOfTouches, eventType: 1 });
  touch(1);
  expect(setGestureState).not.toHaveBeenCalled();
  touch(2);
  // On an iPhone the system decides between the two.
  const taken = Platform.OS === 'android' ? [[handlerTag, State.ACTIVE]] : [];
  expect(jest.mocked(setGestureState).mock.calls).toEqual(taken);

  await act(async () =>
    fireGestureHandler<PinchGesture>(getByGestureTestId('pinch'), [
      // Taken so early, it begins where the first finger is.
      { focalX: 20, focalY: 20, scale: 1, numberOfPointers: 2 },
      { focalX: 150, focalY: 200, scale: 1, numberOfPointers: 2 },
      { focalX: 150, focalY: 200, scale: 2, numberOfPointers: 2 },
    ]),
  );
  const places = screen
    .UNSAFE_getAllByType(View)
    .map(({ props }) => StyleSheet.flatten(props.style)?.transform);
  expect(places).toContainEqual([{ translateX: 0 }, { translateY: 0 }, { scale: 2 }]);
});
