import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { View } from 'react-native';
import type { PanGesture, PinchGesture, TapGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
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
  const onZoom = jest.fn();
  const handle = createRef<ZoomHandle>();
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
  await act(async () => handle.current?.reset());
  expect(onZoom).toHaveBeenLastCalledWith(false);
});
