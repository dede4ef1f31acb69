import { act, fireEvent, render, renderHook, screen, within } from '@testing-library/react-native';
import { createRef } from 'react';
import {
  DeviceEventEmitter,
  Dimensions,
  type LayoutChangeEvent,
  Platform,
  type ScrollView,
  Text,
  TextInput,
  View,
} from 'react-native';
import { Provider } from 'react-redux';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';
import { Form } from '@/components/kit/Form/Form';
import { KeyboardRoom } from '@/components/kit/KeyboardRoom/KeyboardRoom';
import { TabBar } from '@/navigation/TabBar';
import { useButtonInSight } from '@/screens/Auth/SignInStep/useButtonInSight';
import { stateStore } from '@/state/store';

const HEIGHT = 300;

/** With keys of its own, an iPad shows no more than the upper edge of those on the screen. */
const placeOfKeyboard = (shown = HEIGHT) => ({
  height: HEIGHT,
  screenY: Dimensions.get('window').height - shown,
});

/** iOS tells before the keyboard moves, Android afterwards. */
const moveKeyboard = (to: 'Show' | 'Hide', shown?: number) =>
  act(() => {
    for (const time of Platform.OS === 'ios' ? ['Will', 'Did'] : ['Did']) {
      const endCoordinates = placeOfKeyboard(shown);
      DeviceEventEmitter.emit(`keyboard${time}${to}`, { duration: 0, endCoordinates });
    }
  });

const roomBelow = (text: string) => {
  let node = screen.getByText(text).parent;
  while (node && !Array.isArray(node.props.style)) node = node.parent;
  return node?.props.style[1].paddingBottom;
};

const Windows = ({ hasSheet, shop = 1 }: { hasSheet: boolean; shop?: number }) => (
  <>
    <KeyboardRoom key={shop} isLowest>
      <Text>Tienda</Text>
    </KeyboardRoom>
    {hasSheet && (
      <KeyboardRoom>
        <Text>Hoja</Text>
      </KeyboardRoom>
    )}
  </>
);

test('what lies on top makes room for the keyboard, and what it covers stays as it is', () => {
  render(<Windows hasSheet />);
  moveKeyboard('Show');
  expect([roomBelow('Tienda'), roomBelow('Hoja')]).toEqual([0, HEIGHT]);
  moveKeyboard('Hide');
  expect(roomBelow('Hoja')).toBe(0);

  // The shop begins anew below what is open.
  screen.rerender(<Windows hasSheet shop={2} />);
  moveKeyboard('Show');
  expect([roomBelow('Tienda'), roomBelow('Hoja')]).toEqual([0, HEIGHT]);
  moveKeyboard('Hide');

  screen.rerender(<Windows hasSheet={false} />);
  moveKeyboard('Show');
  expect(roomBelow('Tienda')).toBe(HEIGHT);
  if (Platform.OS === 'ios') {
    moveKeyboard('Show', 55);
    expect(roomBelow('Tienda')).toBe(55);
  }
  moveKeyboard('Hide');
});

test('a sheet that opens while the keyboard moves stands where that will end', () => {
  const sheet = () => {
    render(
      <KeyboardRoom>
        <Text>Hoja</Text>
      </KeyboardRoom>,
    );
    return roomBelow('Hoja');
  };
  const time = Platform.OS === 'ios' ? 'Will' : 'Did';
  const begin = (to: 'Show' | 'Hide') =>
    act(
      () =>
        void DeviceEventEmitter.emit(`keyboard${time}${to}`, {
          endCoordinates: placeOfKeyboard(),
        }),
    );
  begin('Show');
  expect(sheet()).toBe(HEIGHT);
  begin('Hide');
  expect(sheet()).toBe(0);
});

test('the tab bar gives its place to the keyboard', () => {
  render(
    <Provider store={stateStore}>
      <TabBar openTab="Home" />
    </Provider>,
  );
  moveKeyboard('Show');
  expect(screen.queryByText('Inicio')).toBeNull();
  moveKeyboard('Hide');
  screen.getByText('Inicio');
  // An iPad whose window changes may tell of one without height, and never that it goes.
  const endCoordinates = { height: 0, screenY: 0 };
  act(() => {
    DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates });
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates });
  });
  screen.getByText('Inicio');
});

test.each([
  { bottom: 500, scrolls: [[{ y: 100 + 500 + 24 - 400 }]] },
  { bottom: 300, scrolls: [] },
])('a page that ends at 400 by now shows the field that ends at $bottom', ({ bottom, scrolls }) => {
  const page = createRef<ScrollView>();
  const frame = createRef<View>();
  const field = createRef<TextInput>();
  render(
    <CustomScrollView ref={page} testID="page">
      <View ref={frame}>
        <TextInput ref={field} />
      </View>
    </CustomScrollView>,
  );
  // Nothing is laid out here, so the places are told.
  const getBoundingClientRect = () => ({ bottom: 400 });
  Object.assign(frame.current ?? {}, {
    contains: () => true,
    scrollTop: 100,
    getBoundingClientRect,
  });
  Object.assign(field.current ?? {}, { getBoundingClientRect: () => ({ bottom }) });
  if (!page.current || !field.current) throw new Error('The page was not drawn');
  jest.spyOn(page.current, 'getNativeScrollRef').mockReturnValue(frame.current);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field.current);
  const scrollTo = jest.spyOn(page.current, 'scrollTo');
  const measure = (height: number) =>
    fireEvent(screen.getByTestId('page'), 'layout', { nativeEvent: { layout: { height } } });
  measure(700);
  scrollTo.mockClear();
  measure(400);
  expect(scrollTo.mock.calls).toEqual(scrolls);

  // An iPhone's page had no room yet to go that far.
  scrollTo.mockClear();
  jest.useFakeTimers();
  moveKeyboard('Show');
  act(() => jest.advanceTimersByTime(200));
  expect(scrollTo.mock.calls).toEqual(Platform.OS === 'ios' ? scrolls : []);
  jest.useRealTimers();
  moveKeyboard('Hide');
});

test('a phone that lies gives the room over its keyboard to the field, which stays the same', () => {
  const window = { ...Dimensions.get('window'), width: 844, height: 390 };
  act(() => Dimensions.set({ window }));
  render(
    <Form
      onSubmit={() => {}}
      frame={(fields, buttons) => (
        <>
          <View testID="page">{fields}</View>
          <View testID="bar">{buttons}</View>
        </>
      )}
    >
      <TextInput />
    </Form>,
  );
  const field = screen.UNSAFE_getByType(TextInput).instance;
  const isIn = (place: string) =>
    within(screen.getByTestId(place)).queryByText('Continuar') !== null;
  expect([isIn('page'), isIn('bar')]).toEqual([false, true]);
  moveKeyboard('Show');
  expect([isIn('page'), isIn('bar')]).toEqual([true, false]);
  expect(screen.UNSAFE_getByType(TextInput).instance).toBe(field);
  moveKeyboard('Hide');
});

test.each([
  { room: 300, scrolledTo: 80 },
  { room: 160, scrolledTo: undefined },
])(
  'signing in, a keyboard that leaves $room keeps the button in sight only beside the field',
  ({ room, scrolledTo }) => {
    const { result } = renderHook(useButtonInSight);
    const scrollTo = jest.fn();
    Object.assign(result.current.page, { current: { scrollTo } });
    const layoutOf = (height: number) =>
      ({ nativeEvent: { layout: { height } } }) as LayoutChangeEvent;
    act(() => {
      result.current.measureForm(layoutOf(380));
      result.current.measurePage(layoutOf(room));
    });
    expect(scrollTo.mock.lastCall?.[0].y).toBe(scrolledTo);
  },
);
