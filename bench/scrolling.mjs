import { slowDown, withPage } from './pages.mjs';

const TARGET_MS = 50;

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

const scroll = (browser, address) =>
  withPage(browser, async (page) => {
    // The whole assortment, with no home below it.
    await page.route('**/api-composer/home?*', (route) => route.fulfill({ json: { blocks: [] } }));
    await page.goto(`${address}/lp`);
    await page.locator('[data-testid^="product-"]').first().waitFor();
    await page.waitForLoadState('networkidle');
    await slowDown(page);
    return page.evaluate(scrollThroughProducts);
  });

export const measureScrolling = async (browser, { address }) => {
  const frames = [];
  for (let round = 0; round < 3; round += 1) frames.push(await scroll(browser, address));
  // Whatever else the machine does makes a frame longer, never shorter.
  const longest = Math.round(Math.min(...frames));
  console.log(`Longest frame while 500 products scroll: ${longest} ms (target ${TARGET_MS})`);
};
