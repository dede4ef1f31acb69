import { LETTERS_REGEX } from '@/utils/validationRules';
import { trimText } from './trimText';

test('a pasted name is the name that it looks like, and a password stays as it is', () => {
  const pasted = '\u00a0Jose\u0301\u00a0Luis ';
  const name = trimText('first_name', pasted);
  expect([name, LETTERS_REGEX.test(name)]).toEqual(['José Luis', true]);
  expect(trimText('passwordConfirm', pasted)).toBe(pasted);
});
