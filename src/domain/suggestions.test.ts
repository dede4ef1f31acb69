import { shouldOpenSuggestions } from './suggestions';

test.each([
  ['ab', false],
  ['abc', true],
  ['4123', false],
  ['41230', true],
  ['12e4', false],
  ['  123', true],
  ['0000', true],
  ['0x1f', true],
  ['   ', true],
  ['', false],
])('"%s" is searched while it is typed: %s', (text, isSearched) => {
  expect(shouldOpenSuggestions(text)).toBe(isSearched);
});
