import './install.mjs';

const { chromium } = (await import('playwright-core')).default;
const { buildApp, buildEmptyApp } = await import('./buildApp.mjs');
const { findChromium } = await import('./chromium.mjs');
const { startSandbox } = await import('./sandbox.mjs');

const ROUNDS = 9;
const SLOWDOWN = 4;

/** Runs in the page, once a frame, until it answers something. */
const whenTextIsVisible = () => {
  if (!document.querySelector('#root')?.textContent) return null;
  return measure();
};

const whenProductPicturesAreVisible = () => {
  const isVisible = (picture) => {
    const { top, bottom, width } = picture.getBoundingClientRect();
    return (
      picture.complete && picture.naturalWidth > 0 && width > 0 && top < innerHeight && bottom > 0
    );
  };
  const pictures = [...document.querySelectorAll('img[src*="/images/"]')];
  return pictures.some(isVisible) ? measure() : null;
};

/** What the page has cost so far; both conditions above call it in the page. */
const measure = () => ({
  time: performance.now(),
  script: performance
    .getEntriesByType('resource')
    .filter(({ name }) => new URL(name).pathname.endsWith('.js'))
    .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
});

const load = async (browser, address, condition) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await context.addInitScript(`window.measure = ${measure}`);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(address, { waitUntil: 'commit' });
  const seen = await page.waitForFunction(condition, null, { polling: 'raf' });
  const result = await seen.jsonValue();
  await context.close();
  return result;
};

const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

const empty = await startSandbox({ appFolder: await buildEmptyApp() });
const real = await startSandbox({ appFolder: await buildApp() });
const browser = await chromium.launch({ executablePath: await findChromium() });

const rounds = { empty: [], real: [] };
// The first round only warms up the servers and the browser.
for (let round = 0; round <= ROUNDS; round += 1) {
  const results = {
    empty: await load(browser, empty.address, whenTextIsVisible),
    real: await load(browser, real.address, whenProductPicturesAreVisible),
  };
  if (round > 0) for (const app in rounds) rounds[app].push(results[app]);
}
await browser.close();

const report = (title, key, target, format) => {
  const [base, ours] = [rounds.empty, rounds.real].map((app) => median(app.map((one) => one[key])));
  const ratio = (ours / base).toFixed(2);
  console.log(`${title}: ${ratio} times (${format(ours)} to ${format(base)}; target ${target})`);
};

console.log(
  `\nAgainst an empty app, processor slowed ${SLOWDOWN} times, median of ${ROUNDS} rounds`,
);
report('Home shows its first pictures', 'time', 1.5, (value) => `${Math.round(value)} ms`);
report('Compressed JavaScript by then', 'script', 1.6, (value) => `${Math.round(value / 1000)} kB`);
process.exit();
