import { median, SLOWDOWN } from './pages.mjs';

const ROUNDS = 9;
const TARGET = 2.2;

/** These run in the page: `watch` asks one of the others once a frame, until it answers something. */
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

const watch = (find) =>
  new Promise((resolve) => {
    const look = () => {
      const time = find();
      if (time === null) requestAnimationFrame(look);
      else resolve(time);
    };
    look();
  });

/** On a page that no debugger looks into: it would look up every error that the app catches. */
const load = async (browser, url, condition) => {
  const tools = await browser.newBrowserCDPSession();
  const { browserContextId } = await tools.send('Target.createBrowserContext');
  const screen = { url: 'about:blank', width: 390, height: 844 };
  const { targetId } = await tools.send('Target.createTarget', { ...screen, browserContextId });
  const { sessionId } = await tools.send('Target.attachToTarget', { targetId, flatten: false });
  const ask = (method, params) =>
    new Promise((resolve) => {
      tools.once('Target.receivedMessageFromTarget', ({ message }) =>
        resolve(JSON.parse(message).result),
      );
      const message = JSON.stringify({ id: 1, method, params });
      void tools.send('Target.sendMessageToTarget', { sessionId, message });
    });
  await ask('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await ask('Page.navigate', { url });
  const expression = `(${watch})(${condition})`;
  const { result } = await ask('Runtime.evaluate', { expression, awaitPromise: true });
  await tools.send('Target.disposeBrowserContext', { browserContextId });
  await tools.detach();
  return result.value;
};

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
