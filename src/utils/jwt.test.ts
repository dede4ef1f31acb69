import { isExpiredJwt, parseJwt } from './jwt';

const token = (payload: unknown) =>
  `e30.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.c2ln`;
const inSeconds = (seconds: number) => Date.now() / 1000 + seconds;

test.each([
  ['a token with time left', token({ exp: inSeconds(60) }), false],
  ['a token without an end', token({}), false],
  ['a token whose time has passed', token({ exp: inSeconds(-1) }), true],
  ['no token', '', true],
  ['two parts', 'e30.e30', true],
  ['a payload that is not JSON', 'e30.YWJj.c2ln', true],
])('%s', (_what, text, expired) => {
  expect(isExpiredJwt(text)).toBe(expired);
});

test('claims keep their accents', () => {
  expect(parseJwt(token({ 'cognito:groups': ['Socia México'] }))).toEqual({
    'cognito:groups': ['Socia México'],
  });
});
