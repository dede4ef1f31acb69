import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { Animated, DeviceEventEmitter, NativeModules, StyleSheet, Text } from 'react-native';

// As phones hold their views.
jest.mock(
  'react-native/Libraries/ReactNative/ReactFabricPublicInstance/ReactFabricPublicInstanceUtils',
  () => ({ isPublicInstance: () => true }),
);
const { default: StickyHeader } = jest.requireActual<{
  default: ComponentType<{
    scrollAnimatedValue: Animated.Value;
    onLayout: () => void;
    children: ReactNode;
  }>;
}>('react-native/Libraries/Components/ScrollView/ScrollViewStickyHeader');

const settle = () => act(() => new Promise<void>((pass) => setTimeout(pass, 100)));

/** What a list tells while native code moves it. */
const scrollTo = async (y: number) => {
  const listened = NativeModules.NativeAnimatedModule.startListeningToAnimatedNodeValue;
  act(() => {
    for (const [tag] of listened.mock.calls) {
      DeviceEventEmitter.emit('onAnimatedValueUpdate', { tag, value: y, offset: 0 });
    }
  });
  await settle();
};

test('a press finds the buttons of a bar that sticks where they are drawn', async () => {
  const scrolled = new Animated.Value(0, { useNativeDriver: true });
  render(
    <StickyHeader scrollAnimatedValue={scrolled} onLayout={() => {}}>
      <Text>Filtrar</Text>
    </StickyHeader>,
  );
  const bar = screen.root;
  const layOut = (y: number) =>
    fireEvent(bar, 'layout', { nativeEvent: { layout: { x: 0, y, width: 300, height: 48 } } });
  const shift = () => StyleSheet.flatten(bar.props.style).transform[0].translateY;

  layOut(300);
  await scrollTo(1000);
  expect(shift()).toBe(700);
  // What stands above it in the list has grown.
  layOut(400);
  await settle();
  expect(shift()).toBe(600);
  await scrollTo(0);
  expect(shift()).toBe(0);
});
