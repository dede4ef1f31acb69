beforeEach(async () => {
  localStorage.clear();
  await fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/sandbox/reset`, { method: 'POST' });
});

// What the last test has logged is still on its way.
afterAll(() => new Promise((resolve) => setTimeout(resolve, 20)));
