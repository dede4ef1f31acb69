// What these packages bring for tests themselves. The others have theirs in __mocks__.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-device-info', () =>
  require('react-native-device-info/jest/react-native-device-info-mock'),
);
jest.mock('react-native-safe-area-context', () => ({
  ...require('react-native-safe-area-context/jest/mock').default,
  // The app fills its window.
  useSafeAreaFrame: () => require('react-native').useWindowDimensions(),
}));
require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
jest.mock('react-native-reanimated', () => {
  const { useState } = jest.requireActual('react');
  const mock = require('react-native-reanimated/mock');
  return {
    ...mock,
    // Theirs forgets its value with every render.
    useSharedValue: (value: unknown) => useState(() => mock.useSharedValue(value))[0],
    setGestureState: jest.fn(),
  };
});

require('react-native').NativeModules.PermissionsAndroid = require('./systemQuestion').permissions;

jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: require('./systemWindow').SystemWindow,
}));
