/** Starts the sandbox inside this process, so that both end together. */
export const startSandbox = async ({ port = 0, appFolder = '' } = {}) => {
  process.env.APP_FOLDER = appFolder;
  const { tsImport } = await import('tsx/esm/api');
  const { createSandbox } = await tsImport('../sandbox/server.ts', import.meta.url);
  const { server } = await createSandbox();
  try {
    await server.listen({ host: '127.0.0.1', port });
  } catch (error) {
    if (error.code !== 'EADDRINUSE') throw error;
    console.error(
      `Port ${port} is in use. End what runs there, or set another one: PORT=${port + 10}`,
    );
    process.exit(1);
  }
  return { address: `http://localhost:${server.server.address().port}`, server };
};

export const printAccounts = async (address) => {
  const accounts = await (await fetch(`${address}/sandbox/accounts`)).json();
  const row = (...cells) =>
    `  ${cells
      .map((cell) => String(cell).padEnd(30))
      .join('')
      .trimEnd()}`;
  console.log(`\n${row('Account', 'E-mail', 'Password')}`);
  for (const { kind, email, password } of accounts) console.log(row(kind, email, password));
  const { loadEnv } = await import('vite');
  const { EXPO_PUBLIC_API_URL: backend } = loadEnv('development', '.', 'EXPO_PUBLIC_');
  if (backend) console.log(`\nBrowsers only get the sandbox; ${backend} is for phones.`);
  console.log('\nCtrl-C ends it.');
};
