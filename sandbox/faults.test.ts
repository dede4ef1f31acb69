import { call, memberToken, visitorToken } from './testCalls';

const plan = (body: object) => call('POST /sandbox/fail', { body });
const profile = (token: string) => call('GET /v1/customers/me', { token });

test('a planned fault strikes the requests it names, as often as it says', async () => {
  const token = await memberToken();
  await plan({ method: 'PATCH', path: '/v1/customers/me', status: 500 });
  expect((await profile(token)).status).toBe(200);

  await plan({ method: 'get', path: '/v1/customers/*', status: 503, times: 2 });
  expect((await profile(token)).status).toBe(503);
  expect((await profile(token)).status).toBe(503);
  expect((await profile(token)).status).toBe(200);

  await plan({ path: '/v1/customers/me', drop: true });
  await expect(profile(token)).rejects.toThrow();
  expect((await profile(token)).status).toBe(200);
});

test('of a lost answer, the work is done all the same', async () => {
  const token = await visitorToken();
  const ask = () => call('POST /v1/carts', { token });
  const { body: first } = await ask();
  await plan({ path: '/v1/carts', lost: true });
  await expect(ask()).rejects.toThrow();
  expect((await ask()).body).toBe(first + 2);
});

test('a delay alone makes the real answer late', async () => {
  const token = await memberToken();
  await plan({ path: '/v1/customers/me', delay: 300 });
  const start = performance.now();
  expect((await profile(token)).body.email).toBe('socia@corvessa.example');
  expect(performance.now() - start).toBeGreaterThan(290);
});

test('a late answer comes as soon as it is told to, the first one first', async () => {
  const token = await memberToken();
  const paths = ['/v1/customers/me', '/v1/shopping-lists'];
  for (const path of paths) await plan({ path, delay: 60_000 });
  const arrived: string[] = [];
  const answers = paths.map(async (path) => {
    await call(`GET ${path}`, { token });
    arrived.push(path);
  });
  for (const answer of answers) {
    await call('POST /sandbox/hurry');
    await answer;
  }
  expect(arrived).toEqual(paths);
});
