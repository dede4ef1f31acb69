import { findProvider, openCheckout, payOnWeb } from './checkoutSteps';
import { type Journey, journey } from './journey';
import { press } from './signInSteps';

/** The number of the order that she is about to send. */
const readOrder = async ({ page }: Journey): Promise<string> => {
  const answer = await page.waitForResponse(
    (one) => one.url().endsWith('/v1/orders/') && one.request().method() === 'POST',
  );
  return (await answer.json()).m_order_id;
};

/** The shop hears of the money, and she comes back to the app, which may rest for a minute by now. */
const receiveMoney = async ({ page, control }: Journey, order: string) => {
  await control('POST', `orders/${order}/payment`);
  await page.evaluate(() => dispatchEvent(new Event('online')));
};

const openPage = async (app: Journey) => {
  await press(app, 'Pagar');
  await app.page.frameLocator('iframe').getByText(/4242/).waitFor();
};

journey('A renewal paid on a page that was loaded anew is confirmed in its place', async (app) => {
  const { page } = app;
  await app.signIn('renovar@corvessa.example');
  await app.open('/login/reaffiliate/true');
  await press(app, 'Continuar');
  await page.getByRole('button', { name: 'Seleccionar', exact: true }).first().click();
  await page.getByText('Total a pagar ahora').waitFor();
  await openPage(app);
  await page.route('**/payment-result*', () => {});
  const payment = page.waitForResponse(
    (answer) => answer.url().includes('/payment-pages/') && answer.request().method() === 'POST',
  );
  await payOnWeb(app, /4242/);
  await payment;
  await page.reload();
  await page.getByText('Tu pago se realizó con éxito').waitFor();
  await press(app, 'Empezar');
  await page.getByRole('tab', { name: 'Vender' }).waitFor();
});

journey('A bag paid after its page was loaded anew leads to the confirmation', async (app) => {
  const { page } = app;
  await app.signIn('member');
  await openCheckout(app, { 41230645: 1 });
  await press(app, 'Continuar con esta dirección');
  await press(app, 'Continuar con la revisión del pedido');
  await openPage(app);
  await page.reload();
  await press(app, 'No he pagado');
  await payOnWeb(app, /4242/);
  await page.getByText('Tu pedido ha sido confirmado con éxito').waitFor();
});

journey('A card that was charged before a restart isn’t charged again', async (app) => {
  const { page } = app;
  await app.control('PUT', 'remote-config', {
    payment_gateway_config: { default_payment_gateway: 'stripe' },
  });
  // The shop hears of it when the test says so.
  await app.control('POST', 'payment-delay', { milliseconds: 600_000 });
  await app.signIn('member');
  await openCheckout(app, { 41230645: 1 });
  const order = async () => {
    await press(app, 'Continuar con esta dirección');
    await press(app, 'Continuar con la revisión del pedido');
    await press(app, 'Pagar');
  };
  const ordered = readOrder(app);
  await order();
  const number = await ordered;
  await press(app, 'Pagar con tarjeta');
  // The app is closed before it hears of the money that was taken.
  const isCharged = new Promise<void>((resolve) => {
    void page.route('**/payment-pages/card-sheet*', async (route) => {
      if (route.request().method() !== 'POST') return route.continue();
      await route.fetch();
      resolve();
    });
  });
  await payOnWeb(app, /4242/);
  await isCharged;

  await app.open('/cart');
  await press(app, 'Pagar | Apartar');
  await order();
  await page.getByText(/Abriste un pago de \$828/).waitFor();
  await press(app, 'Sí, ya pagué');
  await page.getByText(/Aún no pudimos confirmar tu pago/).waitFor();
  await receiveMoney(app, number);
  await page.getByText('Tu pedido ha sido confirmado con éxito').waitFor();
  expect(await (await app.control('GET', 'charges')).json()).toHaveLength(1);
});

journey('A payment given up keeps her bag, though the shop has closed its cart', async (app) => {
  const { page } = app;
  await app.control('PUT', 'habits', { cartCloses: 'created' });
  await app.signIn('member');
  await openCheckout(app, { 41230645: 1 });
  await press(app, 'Continuar con esta dirección');
  await press(app, 'Continuar con la revisión del pedido');
  let sent = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/v1/orders/') && request.method() === 'POST') sent++;
  });
  await openPage(app);
  await (await findProvider(app)).getByRole('button', { name: /^Cancelar/ }).click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  await openPage(app);
  await page.goBack();
  await page.locator('iframe').waitFor({ state: 'detached' });
  await press(app, 'Pagar');
  await press(app, 'No he pagado');
  await payOnWeb(app, /4242/);
  await page.getByText('Tu pedido ha sido confirmado con éxito').waitFor();
  expect(sent).toBe(1);
  await app.open('/cart');
  await page.getByText('Tu bolsa de compras está vacía').waitFor();
});

journey('A payment heard of while she types is confirmed once she has finished', async (app) => {
  // She has no online store.
  app.expectProblems(/answer 404: GET .*custom-stores/);
  const { page } = app;
  await app.signIn('renovar@corvessa.example');
  await app.open('/login/reaffiliate/true');
  await press(app, 'Continuar');
  await page.getByRole('button', { name: 'Seleccionar', exact: true }).first().click();
  await page.getByText('Total a pagar ahora').waitFor();
  const ordered = readOrder(app);
  await openPage(app);
  const number = await ordered;
  await app.open('/');
  await page.getByRole('tab', { name: 'Vender' }).click();
  await page.getByText('Porcentaje de ganancias').first().click();
  const margin = page.getByRole('textbox').first();
  await margin.fill('45');
  await receiveMoney(app, number);
  await page.getByText(/Tu pedido #\d+ ha sido registrado con éxito/).waitFor();
  expect(await margin.inputValue()).toBe('45');
  await page.goBack();
  await press(app, 'Salir');
  await page.getByText('Tu pago se realizó con éxito').waitFor();
});
