import { tsImport } from 'tsx/esm/api';
import { slowDown, withPage } from './pages.mjs';

const ROUNDS = 5;
const TARGET_MS = 500;

/**
 * A member's way through the app: from a tap to the next screen drawn, the first time that she goes
 * there. Every screen has its line: where it is opened from, what is tapped there, and how a text or
 * name begins that only the new screen shows.
 */
const taps = [
  { from: '/', tap: 'role=link[name="Promoción 1 de 4"]', see: 'Velmora Days' },
  { from: '/lp', tap: '[data-testid^="product-"]:visible', see: 'Ampliar imagen' },
  { from: '/', tap: 'role=button[name="Carrito"]', see: 'Tu bolsa de compras' },
  { from: '/', tap: 'role=tab[name="Catálogos"]', see: 'Catálogo ' },
  { from: '/', tap: 'role=tab[name="Vender"]', see: 'Mi tienda' },
  { from: '/sales', tap: 'role=button[name="Mis clientes"]', see: 'Llamar a ' },
  // The last one: from here on there is something in her bag.
  {
    from: '/cart',
    tap: 'role=button[name="Pagar | Apartar"]',
    see: 'Entrega a domicilio',
    buys: '41230645',
  },
];

const fillBag = async (address, { userTokens, userstate }, sku) => {
  const headers = {
    authorization: `Bearer ${JSON.parse(userTokens).AccessToken}`,
    'content-type': 'application/json',
  };
  const post = async (path, body) => {
    const options = { method: 'POST', headers, body: JSON.stringify(body) };
    const answer = await fetch(address + path, options);
    if (!answer.ok) throw new Error(`${path} answered ${answer.status}`);
    return answer.json();
  };
  const quote_id = await post(`/v1/customers/${JSON.parse(userstate).customerData.id}/carts`, {});
  await post(`/v1/carts/${quote_id}/items`, { cartItem: { sku, qty: 1, quote_id } });
};

/** Runs in the page. The answer comes with the frame that shows the text, counted from the next tap. */
const awaitTap = (text) => {
  const path = `//*[starts-with(@aria-label, "${text}") or starts-with(text(), "${text}")]`;
  const isSeen = () => {
    const found = document.evaluate(path, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE);
    return Array.from({ length: found.snapshotLength }, (_, index) =>
      found.snapshotItem(index),
    ).some(
      (element) =>
        element.checkVisibility({ visibilityProperty: true }) &&
        element.getBoundingClientRect().top < innerHeight,
    );
  };
  window.drawn = new Promise((resolve) => {
    const begin = ({ timeStamp }) => {
      const look = () => {
        if (!isSeen()) return requestAnimationFrame(look);
        // By the next task this frame is on the screen.
        setTimeout(() => resolve(performance.now() - timeStamp));
      };
      requestAnimationFrame(look);
    };
    setTimeout(resolve, 20_000, Number.POSITIVE_INFINITY);
    addEventListener('pointerup', begin, { capture: true, once: true });
  });
};

const measure = (browser, address, session, { from, tap, see }) =>
  withPage(
    browser,
    async (page) => {
      await page.goto(address + from);
      const target = page.locator(tap).first();
      await target.waitFor();
      await page.waitForLoadState('networkidle');
      // Nobody is quicker than this.
      await page.waitForTimeout(2500);
      await slowDown(page);
      await page.evaluate(awaitTap, see);
      await target.tap();
      return page.evaluate(() => window.drawn);
    },
    // Nothing is explained to her on the way.
    { ...session, '@FIRST_APP_OPENING': 'true', '@FIRST_OPENING_TUTORIALS': 'true' },
  );

export const measureTaps = async (browser, { address }) => {
  const { storedSessionOf } = await tsImport('../e2e/signIn.ts', import.meta.url);
  const session = await storedSessionOf(address, 'member');
  console.log(`From a tap to the next screen drawn (target ${TARGET_MS} ms):`);
  for (const tap of taps) {
    if (tap.buys) await fillBag(address, session, tap.buys);
    const times = [];
    for (let round = 0; round < ROUNDS; round += 1)
      times.push(await measure(browser, address, session, tap));
    // Whatever else the machine does makes it longer, never shorter.
    const time = Math.round(Math.min(...times));
    console.log(`  ${time > TARGET_MS ? '✗' : '✓'} ${String(time).padStart(4)} ms  ${tap.see}`);
  }
};
