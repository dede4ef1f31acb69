import type { Dialog } from '@/platform/dialogTypes';

/** The buttons that she will press, in their order; a function first does what happens meanwhile. */
export const answers: (string | (() => Promise<string>))[] = [];

/** What the dialogs have said under their titles. */
export const messages: (string | undefined)[] = [];

/** `jest.mock('@/platform/dialog', () => jest.requireActual('@/utils/answersForTests'))` */
export const showAlert = ({ title, message, buttons = [] }: Dialog): void => {
  messages.push(message);
  const answer = answers.shift();
  if (answer === undefined) throw new Error(`Nobody expects to be asked: ${title}`);
  const press = (label: string) => {
    const button = buttons.find(({ text }) => text === label);
    if (!button) throw new Error(`“${title}” has no “${label}”`);
    button.onPress?.();
  };
  if (typeof answer === 'string') press(answer);
  else void answer().then(press);
};
