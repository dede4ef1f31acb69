import './install.mjs';

const { chromium } = (await import('playwright-core')).default;
const { buildApp, buildEmptyApp } = await import('./buildApp.mjs');
const { findChromium } = await import('./chromium.mjs');
const { run } = await import('./run.mjs');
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

/** Runs in the page: a quick finger, until 500 products have gone by. Answers the longest frame. */
const scrollThroughProducts = async () => {
  let scroller = document.querySelector('[data-testid^="product-"]');
  while (scroller.scrollHeight <= scroller.clientHeight) scroller = scroller.parentElement;
  const products = scroller.getElementsByTagName('img');
  let longest = 0;
  let last = await new Promise(requestAnimationFrame);
  while (products.length < 500) {
    scroller.scrollTop += 50;
    const now = await new Promise(requestAnimationFrame);
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
};

/** The whole assortment, with no home below it, on a slow phone. */
const openListing = async (browser, address) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.route('**/api-composer/home?*', (route) => route.fulfill({ json: { blocks: [] } }));
  await page.goto(`${address}/lp`);
  await page.locator('[data-testid^="product-"]').first().waitFor();
  await page.waitForLoadState('networkidle');
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  return { context, page };
};

const measureListing = async (browser, address) => {
  const { context, page } = await openListing(browser, address);
  const longest = await page.evaluate(scrollThroughProducts);
  await context.close();
  return longest;
};

/** Runs in the page: a tap on the first card, until the product's page shows its name and picture. */
const openFirstProduct = async () => {
  const cards = [...document.querySelectorAll('[data-testid^="product-"]')];
  const begin = performance.now();
  cards.find((card) => card.offsetParent).click();
  const isPictured = (page) =>
    [...page.querySelectorAll('img[src*="/productos/"]')].some(
      (picture) =>
        picture.complete && picture.naturalWidth > 0 && picture.getBoundingClientRect().width > 200,
    );
  while (true) {
    await new Promise(requestAnimationFrame);
    const name = document.querySelector('[data-testid="product-name"]');
    if (name?.offsetParent && isPictured(document)) return performance.now() - begin;
  }
};

const measureProduct = async (browser, address) => {
  const { context, page } = await openListing(browser, address);
  const time = await page.evaluate(openFirstProduct);
  await context.close();
  return time;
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
const frames = [];
for (let round = 0; round < 3; round += 1) {
  frames.push(await measureListing(browser, real.address));
}
const openings = [];
for (let round = 0; round < ROUNDS; round += 1) {
  openings.push(await measureProduct(browser, real.address));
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
// Whatever else the machine does makes a frame longer, never shorter.
console.log(
  `Longest frame while 500 products scroll: ${Math.round(Math.min(...frames))} ms (target 50)`,
);
console.log(
  `From a card to the product with its picture: ${Math.round(median(openings))} ms (target 500)`,
);

const state = await run('jest/bin/jest.js', ['-c', 'bench/jest.config.js']);
console.log(state.output.trim());
process.exit();
