import { median, slowDown, withPage } from './pages.mjs';

const ROUNDS = 9;
const TARGET = 1.75;

/** Both run in the page, once a frame, until they answer something. */
const whenTextIsVisible = () =>
  document.querySelector('#root')?.textContent ? performance.now() : null;

const whenProductPicturesAreVisible = () => {
  const isVisible = (picture) => {
    const { top, bottom, width } = picture.getBoundingClientRect();
    return (
      picture.complete && picture.naturalWidth > 0 && width > 0 && top < innerHeight && bottom > 0
    );
  };
  const pictures = [...document.querySelectorAll('img[src*="/images/"]')];
  return pictures.some(isVisible) ? performance.now() : null;
};

const load = (browser, address, condition) =>
  withPage(browser, async (page) => {
    await slowDown(page);
    await page.goto(address, { waitUntil: 'commit' });
    return (await page.waitForFunction(condition, null, { polling: 'raf' })).jsonValue();
  });

/** How soon home shows its first products, against the first word of an app that has nothing else. */
export const measureStart = async (browser, { address, emptyAddress }) => {
  const empty = [];
  const home = [];
  // The first round only warms up the servers and the browser.
  for (let round = 0; round <= ROUNDS; round += 1) {
    const one = await load(browser, emptyAddress, whenTextIsVisible);
    const other = await load(browser, address, whenProductPicturesAreVisible);
    if (round === 0) continue;
    empty.push(one);
    home.push(other);
  }
  const ratio = (median(home) / median(empty)).toFixed(2);
  const times = [home, empty].map((all) => `${Math.round(median(all))} ms`).join(' to ');
  console.log(
    `Home’s first products: ${ratio} times an empty app’s start (${times}; target ${TARGET})`,
  );
};
