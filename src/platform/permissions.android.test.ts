import { Platform } from 'react-native';
import { showAlert } from './dialog';

const mockSystem = { check: jest.fn(), request: jest.fn(), requestMultiple: jest.fn() };

jest.mock('./dialog', () => ({ showAlert: jest.fn() }));
jest.mock('./permissionTurns', () => ({
  askInTurn: jest.requireActual<typeof import('./oneByOne')>('./oneByOne').oneByOne(),
}));
jest.mock('react-native-web/dist/index', () => ({
  PermissionsAndroid: {
    ...mockSystem,
    PERMISSIONS: {},
    RESULTS: { GRANTED: 'granted', DENIED: 'denied', NEVER_ASK_AGAIN: 'never_ask_again' },
  },
}));

const { hasStoragePermission, requestLocationPermission }: typeof import('./permissions.android') =
  require('./permissions.android');

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(29);
  mockSystem.check.mockResolvedValue(false);
});

test.each([
  { exact: 'granted', approximate: 'granted', may: true },
  { exact: 'denied', approximate: 'granted', may: true },
  { exact: 'denied', approximate: 'denied', may: false },
  { exact: 'never_ask_again', approximate: 'never_ask_again', may: false },
])('location: $exact, $approximate', async ({ may, ...answers }) => {
  mockSystem.requestMultiple.mockResolvedValue(answers);
  expect(await requestLocationPermission()).toBe(may);
  // Who asked explains a refusal, and offers to change it.
  expect(showAlert).not.toHaveBeenCalled();
});

test('whoever asks for her position while she is asked takes the same no', async () => {
  mockSystem.requestMultiple.mockResolvedValue({ exact: 'denied', approximate: 'denied' });
  const both = [requestLocationPermission(), requestLocationPermission()];
  expect(await Promise.all(both)).toEqual([false, false]);
  expect(mockSystem.requestMultiple).toHaveBeenCalledTimes(1);
  expect(await requestLocationPermission()).toBe(false);
  expect(mockSystem.requestMultiple).toHaveBeenCalledTimes(2);
});

test.each([
  { version: 29, answer: 'granted', may: true, questions: 1, alerts: 0 },
  { version: 29, answer: 'denied', may: false, questions: 1, alerts: 0 },
  { version: 29, answer: 'never_ask_again', may: false, questions: 1, alerts: 1 },
  { version: 30, answer: 'denied', may: true, questions: 0, alerts: 0 },
])('files on API $version: $answer', async ({ version, answer, may, questions, alerts }) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  mockSystem.request.mockResolvedValue(answer);
  expect(await hasStoragePermission()).toBe(may);
  expect(mockSystem.request).toHaveBeenCalledTimes(questions);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

test('what is held is not asked for, and a failure is a no', async () => {
  mockSystem.check.mockResolvedValue(true);
  expect([await requestLocationPermission(), await hasStoragePermission()]).toEqual([true, true]);
  mockSystem.check.mockRejectedValue(new Error('Not now'));
  expect(await hasStoragePermission()).toBe(false);
});
