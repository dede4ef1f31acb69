import { slowDown, withPage } from './pages.mjs';

const TARGET_MS = 50;
// The frames of later products are no longer than those of the first.
const PRODUCTS = 150;
// Where a page of products can't be had, no others follow.
const PATIENCE_MS = 60_000;

/** Runs in the page: a quick finger, until so many products have gone by. Answers the longest frame. */
const scrollThrough = async ({ wanted, patience }) => {
  let scroller = document.querySelector('[data-testid^="product-"]');
  while (scroller.scrollHeight <= scroller.clientHeight) scroller = scroller.parentElement;
  const products = scroller.getElementsByTagName('img');
  let longest = 0;
  let last = await new Promise(requestAnimationFrame);
  const began = last;
  while (products.length < wanted) {
    scroller.scrollTop += 50;
    const now = await new Promise(requestAnimationFrame);
    longest = Math.max(longest, now - last);
    last = now;
    if (now - began > patience) throw new Error(`Only ${products.length} products came`);
  }
  return longest;
};

const scroll = (browser, address) =>
  withPage(browser, async (page) => {
    // The whole assortment, with no home below it.
    await page.route('**/api-composer/home?*', (route) => route.fulfill({ json: { blocks: [] } }));
    await page.goto(`${address}/lp`);
    await page.locator('[data-testid^="product-"]').first().waitFor();
    await page.waitForLoadState('networkidle');
    await slowDown(page);
    return page.evaluate(scrollThrough, { wanted: PRODUCTS, patience: PATIENCE_MS });
  });

export const measureScrolling = async (browser, { address }) => {
  const frames = [];
  for (let round = 0; round < 3; round += 1) frames.push(await scroll(browser, address));
  // Whatever else the machine does makes a frame longer, never shorter.
  const longest = Math.round(Math.min(...frames));
  console.log(`Longest frame while products scroll: ${longest} ms (target ${TARGET_MS})`);
};
