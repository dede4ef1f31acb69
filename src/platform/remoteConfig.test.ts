import { sandboxOrigin } from './origin';
import { fetchAndActivate, getValue } from './remoteConfig';

const setValues = (values: object) =>
  fetch(`${sandboxOrigin}/sandbox/remote-config`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(values),
  });

test.each([
  { value: 'Yes', text: 'Yes', number: 0, boolean: true },
  { value: 'sí', text: 'sí', number: 0, boolean: false },
  { value: '1', text: '1', number: 1, boolean: true },
  { value: 12.5, text: '12.5', number: 12.5, boolean: false },
  { value: false, text: 'false', number: 0, boolean: false },
  { value: { web: true }, text: '{"web":true}', number: 0, boolean: false },
])('$value reads like on a phone', async ({ value, text, number, boolean }) => {
  await setValues({ test_key: value });
  await fetchAndActivate();
  const read = getValue('test_key');
  expect([read.asString(), read.asNumber(), read.asBoolean()]).toEqual([text, number, boolean]);
});
