import './install.mjs';

const { chromium } = (await import('playwright-core')).default;
const { SLOWDOWN } = await import('../bench/pages.mjs');
const { measureScrolling } = await import('../bench/scrolling.mjs');
const { measureStart } = await import('../bench/start.mjs');
const { measureTaps } = await import('../bench/taps.mjs');
const { buildApp, buildEmptyApp } = await import('./buildApp.mjs');
const { findChromium } = await import('./chromium.mjs');
const { run } = await import('./run.mjs');
const { startSandbox } = await import('./sandbox.mjs');

const measureState = async () => {
  const { output } = await run('jest/bin/jest.js', ['-c', 'bench/jest.config.js']);
  console.log(output.trim());
};

const all = {
  taps: measureTaps,
  start: measureStart,
  scrolling: measureScrolling,
  state: measureState,
};
// `npm run bench -- taps` measures only these.
const wanted = process.argv.slice(2);

const { address: emptyAddress } = await startSandbox({ appFolder: await buildEmptyApp() });
const { address } = await startSandbox({ appFolder: await buildApp() });
const browser = await chromium.launch({ executablePath: await findChromium() });
console.log(`\nProcessor slowed ${SLOWDOWN} times`);
for (const [name, measure] of Object.entries(all)) {
  if (wanted.length === 0 || wanted.includes(name))
    await measure(browser, { address, emptyAddress });
}
await browser.close();
process.exit();
