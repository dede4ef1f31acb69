const sent = jest.fn(async () => {});

/** The phone has ended the app, and it starts with what the device kept. */
const startApp = async () => {
  jest.resetModules();
  sent.mockClear();
  const { forgetCode, sendCode } = await import('./sentCodes');
  const send = (to: string) => sendCode({ purpose: 'email', to }, sent);
  return { forgetCode, send };
};

afterEach(() => jest.useRealTimers());

test('a code that was sent before the app was ended counts once, for whom it was sent to', async () => {
  await (await startApp()).send('ana@b.example');

  let app = await startApp();
  await app.send('ana@b.example');
  expect(sent).not.toHaveBeenCalled();

  // Ended once more before she has typed it.
  app = await startApp();
  await app.send('ana@b.example');
  expect(sent).not.toHaveBeenCalled();
  await app.send('ana@b.example');
  expect(sent).toHaveBeenCalledTimes(1);

  app = await startApp();
  await app.send('eva@b.example');
  expect(sent).toHaveBeenCalledTimes(1);
});

test.each([
  ['has served', (app: Awaited<ReturnType<typeof startApp>>) => app.forgetCode()],
  [
    'is too old',
    async () => {
      jest.useFakeTimers({ now: Date.now() + 10 * 60_000, doNotFake: ['nextTick'] });
    },
  ],
])('a code that %s is followed by a new one', async (_, pass) => {
  const app = await startApp();
  await app.send('ana@b.example');
  await pass(app);
  await (await startApp()).send('ana@b.example');
  expect(sent).toHaveBeenCalledTimes(1);
});
