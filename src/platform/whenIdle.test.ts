jest.unmock('./whenIdle');

/** As browsers do it: after each frame, with what is left of it. */
const drawFrames = (remaining: () => number) => {
  globalThis.requestIdleCallback = (callback) => {
    setTimeout(() => callback({ didTimeout: false, timeRemaining: remaining }), 16);
    return 0;
  };
};

test('quiet work waits until nothing moves, for half a minute at most', async () => {
  jest.useFakeTimers();
  const { whenIdle } = await import('./whenIdle');
  const done = jest.fn();
  let remaining = 8;
  drawFrames(() => remaining);
  void whenIdle().then(done);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(done).not.toHaveBeenCalled();
  remaining = 40;
  await jest.advanceTimersByTimeAsync(20);
  expect(done).toHaveBeenCalledTimes(1);

  remaining = 8;
  void whenIdle().then(done);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(done).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1500);
  expect(done).toHaveBeenCalledTimes(2);
});

test('where a browser knows of no pauses, it still waits for the first screen', async () => {
  jest.useFakeTimers();
  jest.resetModules();
  Reflect.deleteProperty(globalThis, 'requestIdleCallback');
  const { whenIdle } = await import('./whenIdle');
  const done = jest.fn();
  void whenIdle().then(done);
  await jest.advanceTimersByTimeAsync(1000);
  expect(done).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1500);
  expect(done).toHaveBeenCalledTimes(1);
});

afterEach(() => jest.useRealTimers());
