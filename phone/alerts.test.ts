import { Alert, AppState, Platform } from 'react-native';

interface Shown {
  title: string;
  press: (text: string) => void;
  dismiss: () => void;
}

/** What the system shows: nothing of what is raised while the app is away. Android shows one at a time. */
let shown: Shown[] = [];
jest.spyOn(Alert, 'alert').mockImplementation((title, _, buttons = [], options) => {
  const alert: Shown = {
    title,
    press: (text) => {
      shown = shown.filter((other) => other !== alert);
      buttons.find((button) => button.text === text)?.onPress?.();
    },
    dismiss: () => {
      shown = shown.filter((other) => other !== alert);
      options?.onDismiss?.();
    },
  };
  if (Platform.OS === 'android') shown[0]?.dismiss();
  if (!isPaused) shown.push(alert);
});
const titles = () => shown.map(({ title }) => title);

let isPaused = false;
const turnTo = (state: 'active' | 'inactive' | 'background') => {
  isPaused = state !== 'active';
  AppState.currentState = state;
  for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell(state);
};

const { showAlert }: typeof import('@/platform/dialog') = require('@/platform/dialog');
const { isCovered }: typeof import('@/platform/layers') = require('@/platform/layers');

const answers = jest.fn();
const ask = (title: string) =>
  showAlert({
    title,
    buttons: ['No', 'Yes'].map((text) => ({
      text,
      style: text === 'No' ? 'cancel' : 'default',
      onPress: () => answers(title, text, isCovered()),
    })),
  });

beforeEach(() => answers.mockClear());
afterEach(() => expect([titles(), isCovered()]).toEqual([[], false]));

test('alerts wait for each other, and each is answered', () => {
  ask('Bag');
  ask('Session');
  expect(titles()).toEqual(['Bag']);
  shown[0]?.press('Yes');
  expect(titles()).toEqual(['Session']);
  shown[0]?.press('No');
  expect(answers.mock.calls).toEqual([
    ['Bag', 'Yes', true],
    ['Session', 'No', false],
  ]);
});

test.each(['inactive', 'background'] as const)(
  'an alert that is raised while the app is %s waits for her',
  (state) => {
    turnTo(state);
    ask('Session');
    expect(isCovered()).toBe(true);
    turnTo('active');
    expect(titles()).toEqual(['Session']);
    // She looks at something else, and comes back to it.
    turnTo('background');
    turnTo('active');
    expect(titles()).toEqual(['Session']);
    expect(answers).not.toHaveBeenCalled();
    shown[0]?.press('Yes');
    expect(answers).toHaveBeenCalledTimes(1);
  },
);

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('one that came as she left is shown afterwards, before the app knew it', () => {
  isPaused = true;
  ask('Session');
  expect(titles()).toEqual([]);
  turnTo('background');
  turnTo('active');
  shown[0]?.press('Yes');
  expect(answers).toHaveBeenCalledTimes(1);
});

onAndroid('one that the system takes away counts as cancelled', () => {
  ask('Bag');
  shown[0]?.dismiss();
  expect(answers.mock.calls).toEqual([['Bag', 'No', false]]);
});
