import { NavigationContext } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, StyleSheet, Text, TextInput, View } from 'react-native';
import { BottomSheetModal } from '@/components/kit/BottomSheetModal/BottomSheetModal';
import { takeSecondHalf } from '@/platform/doubleTap';

// Without the native driver the animations run here, step by step.
const { default: driver } = jest.requireActual<{
  default: { shouldUseNativeDriver: () => boolean };
}>('react-native/src/private/animated/NativeAnimatedHelper');
jest.spyOn(driver, 'shouldUseNativeDriver').mockReturnValue(false);

const mockIsMotionReduced = jest.fn(() => false);
jest.mock('@/platform/calmMotion', () => ({ isMotionReduced: () => mockIsMotionReduced() }));

const mockCommand = jest.fn();
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererProxy'),
  dispatchCommand: (...command: unknown[]) => mockCommand(...command),
}));

const HEIGHT = 400;
const close = jest.fn();

const Sheet = ({ isOpen = true, text = 'Elige una talla' }) => (
  <BottomSheetModal isVisible={isOpen} handleClose={close} testID="sheet">
    <Text>{text}</Text>
  </BottomSheetModal>
);

/** The part that moves, with all that it does under a finger. */
const panel = () =>
  screen.UNSAFE_root.find(
    ({ type, props }) => String(type) === 'View' && Boolean(props.onMoveShouldSetResponder),
  ).props;

const place = () => {
  const { opacity, transform } = StyleSheet.flatten(panel().style);
  return { opacity, below: Math.round(transform[0].translateY) };
};

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

const open = () => {
  render(<Sheet />);
  act(() => void panel().onLayout({ nativeEvent: { layout: { height: HEIGHT } } }));
};

/** Where a finger is after it came down at 0, as the system reports it. */
const finger = (pageY: number, time: number) => ({
  nativeEvent: {},
  touchHistory: {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
    touchBank: [
      {
        touchActive: true,
        currentPageX: 0,
        currentPageY: pageY,
        currentTimeStamp: time,
        previousPageX: 0,
        previousPageY: 0,
        previousTimeStamp: 0,
      },
    ],
  },
});

beforeEach(() => {
  jest.useFakeTimers();
  close.mockClear();
});
afterEach(() => {
  cleanup();
  jest.advanceTimersByTime(1000);
  jest.useRealTimers();
});

test('it rises to its place as soon as its height is known, and goes with what it showed', () => {
  open();
  expect(place()).toEqual({ opacity: 1, below: HEIGHT });
  wait(400);
  expect(place()).toEqual({ opacity: 1, below: 0 });

  screen.rerender(<Sheet isOpen={false} text="" />);
  wait(100);
  expect(place().below).toBeGreaterThan(0);
  screen.getByText('Elige una talla');
  wait(200);
  expect(screen.toJSON()).toBeNull();
});

test('where she wants less motion, it comes and goes at once', () => {
  mockIsMotionReduced.mockReturnValue(true);
  open();
  expect(place()).toEqual({ opacity: 1, below: 0 });
  screen.rerender(<Sheet isOpen={false} />);
  expect(screen.toJSON()).toBeNull();
  mockIsMotionReduced.mockReturnValue(false);
});

test("VoiceOver's gesture for going back closes it", () => {
  open();
  const { props } = screen.UNSAFE_root.find(
    ({ type, props }) => String(type) === 'View' && Boolean(props.onAccessibilityEscape),
  );
  // An iPhone has no view of its own for what only lays out its content.
  expect(props.collapsable).toBe(false);
  act(() => void props.onAccessibilityEscape());
  expect(close).toHaveBeenCalledTimes(1);
});

test('the back key closes it', () => {
  open();
  fireEvent(screen.getByTestId('sheet'), 'requestClose');
  expect(close).toHaveBeenCalledTimes(1);

  // Pressed again while it goes, it is meant for the screen below.
  const press = jest.fn();
  const listener = DeviceEventEmitter.addListener('hardwareBackPress', press);
  screen.rerender(<Sheet isOpen={false} />);
  fireEvent(screen.getByTestId('sheet'), 'requestClose');
  listener.remove();
  expect(close).toHaveBeenCalledTimes(1);
  expect(press).toHaveBeenCalledTimes(1);
});

test.each([
  { swipe: 'a long one', distance: 200, time: 2000, closes: true },
  { swipe: 'a quick one', distance: 80, time: 100, closes: true },
  { swipe: 'a short one', distance: 80, time: 2000, closes: false },
])('it follows a finger down; $swipe closes it: $closes', ({ distance, time, closes }) => {
  open();
  wait(400);
  act(() => {
    panel().onResponderGrant(finger(0, 0));
    panel().onResponderMove(finger(distance, time));
  });
  expect(place().below).toBe(distance);
  act(() => void panel().onResponderRelease(finger(distance, time)));
  expect(close).toHaveBeenCalledTimes(closes ? 1 : 0);
  wait(400);
  expect(place().below).toBe(0);
});

test.each([
  { on: 'a text', tagName: 'RN:Paragraph', follows: true },
  { on: 'a short list', tagName: 'RN:ScrollView', scrollHeight: 300, follows: true },
  { on: 'a list that scrolls', tagName: 'RN:ScrollView', scrollHeight: 900, follows: false },
  {
    on: 'a list that scrolls sideways',
    tagName: 'RN:ScrollView',
    scrollWidth: 900,
    follows: false,
  },
  { on: 'a field', tagName: 'RN:TextInput', follows: false },
  { on: 'a web page', tagName: 'RN:RNCWebView', follows: false },
  { on: 'a sheet over this one', tagName: 'RN:ModalHostView', follows: false },
])('it follows a finger that came down on $on: $follows', ({ follows, ...place }) => {
  open();
  const size = { clientWidth: 300, scrollWidth: 300, clientHeight: 300, scrollHeight: 300 };
  const part = { ...size, ...place, parentElement: null };
  const target = { ...part, tagName: 'RN:View', parentElement: part };
  const touch = { ...finger(0, 0), nativeEvent: { touches: [{}] }, target };
  expect(panel().onStartShouldSetResponderCapture(touch)).toBe(false);
  // Later is too late: the window takes a finger that nobody wants.
  expect(panel().onStartShouldSetResponder(touch)).toBe(follows);
});

test('it goes even while a finger still holds it', () => {
  open();
  wait(400);
  act(() => void panel().onResponderGrant(finger(0, 0)));
  screen.rerender(<Sheet isOpen={false} />);
  wait(50);
  act(() => {
    panel().onResponderMove(finger(80, 2000));
    panel().onResponderRelease(finger(80, 2000));
  });
  wait(400);
  expect(screen.toJSON()).toBeNull();
});

test('the second half of the double tap that closes it presses nothing that it still shows', () => {
  const draw = (isOpen: boolean) => (
    <View testID="app" onStartShouldSetResponderCapture={takeSecondHalf}>
      <Sheet isOpen={isOpen} />
    </View>
  );
  const touch = (timestamp: number) => {
    const nativeEvent = { pageX: 30, pageY: 60, timestamp };
    return screen.getByTestId('app').props.onStartShouldSetResponderCapture({ nativeEvent });
  };
  render(draw(true));
  act(() => void panel().onLayout({ nativeEvent: { layout: { height: HEIGHT } } }));
  wait(400);
  expect(touch(1000)).toBe(false);
  screen.rerender(draw(false));
  expect(touch(1200)).toBe(true);
});

test('taken away while it rises, it comes back all the way up', () => {
  const draw = (isFocused: boolean) => (
    <NavigationContext value={{ isFocused: () => isFocused, addListener: () => () => {} } as never}>
      <Sheet />
    </NavigationContext>
  );
  const measure = () =>
    void act(() => panel().onLayout({ nativeEvent: { layout: { height: HEIGHT } } }));
  render(draw(true));
  measure();
  wait(100);
  screen.rerender(draw(false));
  wait(400);
  expect(screen.toJSON()).toBeNull();
  screen.rerender(draw(true));
  wait(100);
  measure();
  expect(place().below).toBe(HEIGHT);
  wait(400);
  expect(place().below).toBe(0);
});

test('Android is asked for the keyboard once the window can have it', () => {
  const field = { focused: true } as never;
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field);
  Object.assign(View.prototype, { contains: () => true });
  open();
  expect(mockCommand).not.toHaveBeenCalled();
  wait(400);
  const asked = [[field, 'focus', []]];
  expect(mockCommand.mock.calls).toEqual(Platform.OS === 'android' ? asked : []);
});
