import { getSearchedText, shouldOpenSuggestions } from './suggestions';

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

test.each([
  ['412 343', '412343'],
  ['412-343 ', '412343'],
  // As phones write what they hear
  ['412,343', '412343'],
  ['41, 23, 43', '412343'],
  ['412343.', '412343'],
  ['ID 412343', '412343'],
  ['id: 1 055 432', '1055432'],
  // Out of a message
  ['ID: 412343 talla 24.5', '412343'],
  ['412,343 talla 24', '412343'],
  ['Bota Luna 412343 https://shop.example/productos/bota-luna-412343', '412343'],
  // Two products, a child's sizes, a name
  ['412343 412306', '412343 412306'],
  ['412343 talla 24 y 412306', '412343 talla 24 y 412306'],
  ['10-12', '10-12'],
  ['Bota 412 343', 'Bota 412 343'],
])('"%s" looks for "%s"', (text, searched) => {
  expect(getSearchedText(text)).toBe(searched);
});
