beforeEach(async () => {
  localStorage.clear();
  await fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/sandbox/reset`, { method: 'POST' });
});
