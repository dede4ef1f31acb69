import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import type { Sandbox } from './sandbox';
import { createSandbox } from './server';

const folder = mkdtempSync(join(tmpdir(), 'app-'));
const script = '/_expo/entry-1a2b.js';
let sandbox: Sandbox;
let address: string;

beforeAll(async () => {
  mkdirSync(join(folder, '_expo'));
  writeFileSync(join(folder, 'index.html'), 'the page');
  writeFileSync(join(folder, script), 'the script');
  writeFileSync(join(folder, `${script}.br`), brotliCompressSync('the compressed script'));
  process.env.APP_FOLDER = folder;
  sandbox = await createSandbox();
  address = await sandbox.server.listen({ host: '127.0.0.1', port: 0 });
  delete process.env.APP_FOLDER;
});

afterAll(async () => {
  await sandbox.server.close();
  rmSync(folder, { recursive: true });
});

const open = (url: string, headers = {}) => fetch(address + url, { headers });

test.each([
  ['/', '*/*', 200],
  ['/producto/botines?talla=24', 'text/html,*/*', 200],
  ['/..%2fpackage.json', 'text/html', 200],
  ['/100%/%E0%A4%A', 'text/html', 200],
  ['/favicon.ico', 'image/*', 404],
  ['/sandbox/unknown', 'text/html', 404],
  ['/v1/unknown', 'text/html', 401],
])('%s asked for as %s answers %d', async (url, accept, status) => {
  const answer = await open(url, { accept });
  expect(answer.status).toBe(status);
  expect((await answer.text()) === 'the page').toBe(status === 200);
});

test('a script is kept for good, and compressed for those who can read it', async () => {
  const compressed = await open(script, { 'accept-encoding': 'gzip, br' });
  expect(compressed.headers.get('content-encoding')).toBe('br');
  expect(compressed.headers.get('cache-control')).toContain('immutable');
  expect(await compressed.text()).toBe('the compressed script');
  const plain = await open(script, { 'accept-encoding': 'gzip' });
  expect(await plain.text()).toBe('the script');
});
