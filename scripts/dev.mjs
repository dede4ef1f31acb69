import { spawn } from 'node:child_process';
import './install.mjs';

const { printAccounts, startSandbox } = await import('./sandbox.mjs');

const port = Number(process.env.PORT ?? 8080);
const { address } = await startSandbox({ port });
await printAccounts(address);

const bundler = spawn(
  process.execPath,
  ['node_modules/vite/bin/vite.js', '--port', String(port + 1), '--bypass-lock'],
  { env: { ...process.env, EXPO_PUBLIC_SANDBOX_URL: address }, stdio: 'inherit' },
);
bundler.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => bundler.kill(signal));
