const { spawn } = require('node:child_process');
const { createInterface } = require('node:readline');

const start = async () => {
  const child = spawn('node', ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  for await (const line of createInterface({ input: child.stdout })) {
    const address = line.match(/http:\/\/\S+/)?.[0];
    if (address) return { child, address };
  }
  throw new Error('The sandbox did not start');
};

/** Each worker gets a sandbox of its own, so that tests in different files can't disturb each other. */
module.exports = async (_globalConfig, { maxWorkers } = {}) => {
  const count = maxWorkers ?? _globalConfig.maxWorkers ?? 1;
  const sandboxes = await Promise.all(Array.from({ length: count }, start));
  globalThis.sandboxProcesses = sandboxes.map(({ child }) => child);
  process.env.SANDBOX_ADDRESSES = sandboxes.map(({ address }) => address).join(',');
};
