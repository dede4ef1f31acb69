import { TRY_LATER_MESSAGE } from './connection';
import { lookUp, RefusedRequest, request } from './request';

const answering = (body: string) => `data:text/plain,${encodeURIComponent(body)}`;

test.each([
  ['nothing', 'null'],
  ['the page of a hotel’s Wi-Fi', '<html>Bienvenido</html>'],
])('%s is no answer, and no refusal either', async (_what, body) => {
  const asked = request({ path: answering(body) });
  await expect(asked).rejects.toThrow(TRY_LATER_MESSAGE);
  await expect(asked).rejects.not.toBeInstanceOf(RefusedRequest);
});

test('nothing can mean that there is none', async () => {
  const path = answering('null');
  expect(await request({ path, mayBeNone: true })).toBeNull();
  expect(await lookUp({ path })).toBeNull();
});
