import { call, memberToken, signIn, visitorToken } from './testCalls';

const extension = '/v1/auth-extension/customers';
const lastCode = async (): Promise<string> => (await call('GET /sandbox/codes')).body.at(-1).code;
const wrong = (code: string) => (code === '000000' ? '111111' : '000000');

test('a pending account is activated with a code, which opens one password change', async () => {
  const token = await visitorToken();
  const body = { username: 'pendiente@corvessa.example' };
  expect((await call(`POST ${extension}`, { token, body })).body.status).toBe('PENDING');

  await call(`POST ${extension}/100003/verification`, { token, body: { type: 'phone' } });
  const otp = await lastCode();
  const validate = (tried: string) =>
    call('POST /v1/otps/validation', { token, body: { otp: tried, customer_id: '100003' } });
  expect((await validate(wrong(otp))).status).toBe(400);
  const proof = (await validate(otp)).headers.get('x-change-password-token') ?? '';
  expect((await validate(otp)).status).toBe(400);

  const setPassword = (id: string) =>
    call(`POST ${extension}/${id}/password`, {
      token,
      body: { password: 'mi clave nueva' },
      headers: { 'x-change-password-token': proof },
    });
  expect((await setPassword('100001')).status).toBe(403);
  expect((await setPassword('100003')).status).toBe(204);
  expect((await setPassword('100003')).status).toBe(403);
  expect((await signIn('100003', 'mi clave nueva')).status).toBe(200);
});

test('three wrong rounds of answers block the account, right ones prove who she is', async () => {
  const token = await visitorToken();
  const path = `${extension}/100001/verification-questions`;
  const { questions } = (await call(`GET ${path}`, { token })).body;
  const known = (await call('GET /sandbox/answers')).body[0].answers;
  type Question = { id: number; options: { id: number; value: string }[] };
  const answer = (isRight: boolean) =>
    call(`POST ${path}`, {
      token,
      body: {
        verification_questions: questions.map(({ id, options }: Question, index: number) => ({
          id,
          option: options.find(({ value }) => (value === known[index].answer) === isRight)?.id,
        })),
      },
    });

  const proved = await answer(true);
  expect(proved.status).toBe(202);
  expect(proved.headers.get('x-change-password-token')).toBeTruthy();
  expect((await answer(false)).body).toEqual({ retries_available: 2 });
  expect((await answer(false)).body).toEqual({ retries_available: 1 });
  expect((await answer(false)).status).toBe(423);
  expect((await answer(true)).status).toBe(423);
});

test('an e-mail address is checked with a code, at most five times', async () => {
  const token = await memberToken();
  const send = () => call('POST /v1/otps/email/nueva@corvessa.example', { token });
  const check = (otp: string) => call(`GET /v1/otps/email/validation?otp=${otp}`, { token });
  expect((await send()).status).toBe(204);
  const code = await lastCode();
  expect((await check(wrong(code))).status).toBe(400);
  expect((await check(code)).status).toBe(204);
  for (let sent = 1; sent < 5; sent++) expect((await send()).status).toBe(204);
  expect((await send()).status).toBe(403);
});
