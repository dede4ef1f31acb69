import type { Journey } from './journey';
import { press } from './signInSteps';

// What a person does on her way from the bag to a paid order.

/** She has filled her bag on another device. */
export const fillBag = async (app: Journey, lines: Record<string, number>) => {
  const { page } = app;
  await app.open();
  const tokens = await page.evaluate(() => localStorage.getItem('userTokens'));
  const headers = {
    authorization: `Bearer ${JSON.parse(tokens ?? '{}').AccessToken}`,
    'content-type': 'application/json',
  };
  // The app makes her a bag when it finds none.
  const findBag = async (): Promise<number> => {
    const answer = await fetch(new URL('/v1/carts/mine', page.url()), { headers });
    if (answer.ok) return (await answer.json()).id;
    await page.waitForTimeout(200);
    return findBag();
  };
  const quote_id = await findBag();
  const address = new URL(`/v1/carts/${quote_id}/items`, page.url());
  for (const [sku, qty] of Object.entries(lines)) {
    const body = JSON.stringify({ cartItem: { sku, qty, quote_id } });
    const answer = await fetch(address, { method: 'POST', headers, body });
    if (!answer.ok) throw new Error(`The bag refuses ${sku}: ${answer.status}`);
  }
};

/** A visitor chooses something, and is asked who she is when she wants to pay. */
export const payAsVisitor = async (app: Journey) => {
  await app.open('/productos/zapato-de-vestir-canela-425478');
  await app.page
    .getByRole('button', { name: /^Talla/ })
    .first()
    .click();
  await press(app, 'Agregar a bolsa');
  await press(app, 'Ver bolsa (1)');
  await press(app, 'Pagar | Apartar');
};

export const openCheckout = async (app: Journey, lines: Record<string, number>) => {
  await fillBag(app, lines);
  await app.open('/cart');
  await press(app, 'Pagar | Apartar');
  await app.page.getByText('1. Tipo de envío').waitFor();
};

export const chooseDelivery = ({ page }: Journey, name: RegExp) =>
  page.getByRole('radiogroup', { name: 'Tipo de envío' }).getByRole('radio', { name }).click();

/** What is left to pay, as it stands at the top of every step. */
export const seeTotal = ({ page }: Journey, amount: string) =>
  page.getByTestId('checkout-total').getByText(amount, { exact: true }).waitFor();

/** The provider's page, once a finger reaches it: a screen that has just opened takes none yet. */
export const findProvider = async ({ page }: Journey) => {
  await page.locator('iframe').click({ trial: true });
  return page.frameLocator('iframe');
};

export const payOnWeb = async (app: Journey, means: RegExp) => {
  const provider = await findProvider(app);
  await provider.getByText(means).click();
  await provider.getByRole('button', { name: 'Pagar' }).click();
};
