import { toNationalNumber } from './nationalNumber';

test.each([
  ['55 1234 5678', '5512345678'],
  ['525512345678', '5512345678'],
  ['52 55 1234 5678', '5512345678'],
  ['52 1 55 1234 5678', '5512345678'],
  ['+52 (55) 1234-5678', '5512345678'],
  ['+52 1 55 1234 5678', '5512345678'],
  ['0052 55 1234 5678', '5512345678'],
  ['+52 55', '55'],
  ['5255123456', '5255123456'],
  ['+52 ', ''],
  ['044 55 1234 5678', '5512345678'],
  ['045 443 123 4567', '4431234567'],
  ['01 (55) 1234-5678', '5512345678'],
  ['4412345678', '4412345678'],
  ['05512345678', '5512345678'],
  // Another country's, or one digit typed twice: too long for the form, instead of somebody else's.
  ['+1 555 123 4567', '+15551234567'],
  ['31612345678', '31612345678'],
  ['447911123456', '44791112345'],
  ['55112345678', '55112345678'],
])('"%s" is kept as "%s", pasted or typed', (phone, digits) => {
  expect(toNationalNumber(phone)).toBe(digits);
  const typed = [...phone].reduce((held, character) => toNationalNumber(held + character), '');
  expect(typed).toBe(digits);
});
