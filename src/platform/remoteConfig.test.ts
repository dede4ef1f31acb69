import { sandboxOrigin } from './origin';
import { fetchAndActivate, getValue } from './remoteConfig';

const setValues = (values: object) =>
  fetch(`${sandboxOrigin}/sandbox/remote-config`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(values),
  });

test.each([
  { value: 'Yes', text: 'Yes', boolean: true },
  { value: 'sí', text: 'sí', boolean: false },
  { value: '1', text: '1', boolean: true },
  { value: 12.5, text: '12.5', boolean: false },
  { value: false, text: 'false', boolean: false },
  { value: { web: true }, text: '{"web":true}', boolean: false },
])('$value reads like on a phone', async ({ value, text, boolean }) => {
  await setValues({ test_key: value });
  await fetchAndActivate();
  const read = getValue('test_key');
  expect([read.asString(), read.asBoolean()]).toEqual([text, boolean]);
});

test('an answer without values takes none away', async () => {
  await setValues({ test_key: 'kept' });
  await fetchAndActivate();
  const nothing = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('null'));
  await expect(fetchAndActivate()).rejects.toThrow();
  nothing.mockRestore();
  expect(getValue('test_key').asString()).toBe('kept');
});

test('the next start begins with the last values', async () => {
  await setValues({ test_key: 'last' });
  await fetchAndActivate();
  jest.resetModules();
  const next: typeof import('./remoteConfig') = await import('./remoteConfig');
  expect(next.getValue('test_key').asString()).toBe('last');
});
