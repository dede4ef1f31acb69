import type { AppVersionEntry } from '@/config/remoteConfig';
import { getAppVersion } from '@/platform/deviceInfo';
import { MobileServices } from '@/platform/mobileServices';
import { getStoreURL, isForceUpdate, isSimpleUpdate } from './appUpdate';

jest.mock('@/platform/deviceInfo');

const published = (number: string, force_update: boolean, os = ['android']): AppVersionEntry => ({
  number,
  force_update,
  os,
});

test.each([
  ['1.1.9', '1.1.10', true],
  ['1.2.3', '1.3.4', true],
  ['1.1.9', '1.2.0', true],
  ['1.5.3', '2.0.0', true],
  ['1.2.3', '1.2.3', false],
  ['2.0.0', '1.9.9', false],
  ['1.2.3', '1.1.9', false],
  ['1.1.9', '1.2', false],
])('for version %s, %s is newer: %s', (installed, number, isNewer) => {
  jest.mocked(getAppVersion).mockReturnValue(installed);
  expect(isForceUpdate([published(number, true)])).toBe(isNewer);
  expect(isSimpleUpdate([published(number, false)])).toBe(isNewer);
});

test('only a forced update asks for which phones it is, and an unreadable entry ends the check', () => {
  jest.mocked(getAppVersion).mockReturnValue('1.0.0');
  expect(isForceUpdate([published('2.0.0', true, ['ios'])])).toBe(false);
  expect(isForceUpdate([published('2.0.0', false)])).toBe(false);
  expect(isSimpleUpdate([published('2.0.0', false, ['ios'])])).toBe(true);
  expect(isSimpleUpdate([published('2.0.0', true)])).toBe(false);
  const unreadable = JSON.parse('{ "force_update": true }');
  expect(() => isForceUpdate([unreadable, published('2.0.0', true)])).toThrow();
});

test('phones without Google’s services update in their own store', () => {
  expect(getStoreURL()).toMatch(/^market:/);
  jest.spyOn(MobileServices, 'useGoogle').mockReturnValue(false);
  expect(getStoreURL()).toMatch(/^appmarket:/);
});
