/*
 * Follows orders from the list in her profile: one is paid in another way, one gets an hour for
 * its pickup, and the last journey checks which tab the list opens at. The first two change the
 * order on the backend and then look for its new state in the list, so their steps depend on one
 * another. The third changes nothing there and alters the list's answers on their way to the page.
 */
import { findProvider, payOnWeb } from './checkoutSteps';
import { journey } from './journey';
import { press } from './signInSteps';

journey('What she left unpaid she pays from her orders, in another way', async (app) => {
  // Another payment may take its place just as the order's page asks for it.
  app.expectProblems(/answer 404: GET .*payment/);
  const { page } = app;
  await app.signIn('member');
  await app.open('/Profile/MyOrders');
  // Looked up anew at each use, so the last line of the journey sees the same place in the list go
  // from 'Creado' to 'Pago confirmado'.
  const order = page.getByTestId('orderItemID').first();
  await order.getByLabel('Estado Creado').waitFor();
  await order.getByRole('button', { name: 'Ver detalle' }).click();
  await press(app, 'Ver referencia de pago');
  await page.frameLocator('iframe').getByText('Tu referencia está lista').waitFor();
  await page.goBack();

  await press(app, 'Cambiar método de pago');
  await findProvider(app);
  // She breaks off the payment and starts again, and has to say that she hasn't paid before
  // another way is offered.
  await press(app, 'Salir del pago');
  await press(app, 'Salir');
  await press(app, 'Cambiar método de pago');
  await press(app, 'No he pagado');
  // The first card is refused and the second goes through, so a refusal must leave the order
  // payable.
  await payOnWeb(app, /0002/);
  await page.getByText(/Tu pago no se realizó/).waitFor();
  await press(app, 'Cambiar método de pago');
  await payOnWeb(app, /4242/);
  await order.getByLabel('Estado Pago confirmado').waitFor();
});

journey('An order found by its number is fetched at the hour that she books', async (app) => {
  app.expectProblems(/no answer .*\/scheduler\/schedules/);
  const { page } = app;
  await app.signIn('member');
  await app.open('/Profile/MyOrders');
  const ready = page
    .getByTestId('orderItemID')
    .filter({ has: page.getByLabel('Estado Programar cita') });
  await page.getByRole('tab', { name: 'Apartados' }).click();
  // The whole text has to be digits that begin with 52, which tells the order's number from the
  // other texts of the item.
  const number =
    (await ready
      .last()
      .getByText(/^52\d+$/)
      .textContent()) ?? '';
  // The order was listed under 'Apartados', and the search has to find it from another tab.
  await page.getByRole('tab', { name: 'Envíos a domicilio' }).click();
  await page.getByRole('textbox', { name: 'Ingresar pedido Nº' }).fill(number);
  await page.getByTestId('searchedResultSuccessID').getByText('Ver detalle').click();
  await page.getByText('Total a pagar al recolectar en tienda').waitFor();

  await press(app, 'Programar Cita');
  const sheet = page.getByRole('dialog', { name: /^Programar para recoger en/ });
  const hour = sheet.getByRole('button', { name: /^Seleccione una hora/ });
  await hour.click();
  await sheet.getByTestId('optionButton1').click();
  // She looks at the day, and leaves it.
  const chosen = await hour.innerText();
  await sheet.getByRole('button', { name: /^Seleccione un día/ }).click();
  const picker = page.getByRole('dialog', { name: 'Seleccione un día' });
  await picker.getByRole('button', { name: 'Aceptar' }).click();
  await picker.waitFor({ state: 'detached' });
  // Accepting the day unchanged must not reset the hour.
  expect(await hour.innerText()).toBe(chosen);
  // It is booked, but the answer is lost.
  await app.fail({ method: 'POST', path: '/v1/scheduler/schedules', lost: true });
  await sheet.getByRole('button', { name: 'Programar Cita' }).click();
  // Though no answer came, the page has to find out that the hour is booked and show the code.
  await page.getByText(/^Código de entrega/).waitFor();
  await sheet.waitFor({ state: 'detached' });
  await page.goBack();
  await page.getByLabel('Estado Cita programada').first().waitFor();
});

journey(
  'Orders open at those that wait in a store when her card was refused for the others',
  async (app) => {
    const { page } = app;
    app.expectProblems(/no answer/);
    await app.signIn('customer');
    // The handler reads this at each request, so setting it later lets the next try through
    // without a new route.
    let isConnected = false;
    await page.route(/historic/, async (route) => {
      const url = route.request().url();
      if (url.includes('type=apartado') && !isConnected) return route.abort();
      if (!url.includes('type=delivery')) return route.continue();
      // Within the handler, page is the answer's data and hides the browser page of the same name.
      const page = await (await route.fetch()).json();
      // The status comes after the spread, so it replaces the real one in each delivery.
      const orders = page.orders.map((order: object) => ({ ...order, status: 'FAILED' }));
      return route.fulfill({ json: { ...page, orders } });
    });
    await app.open('/Profile/MyOrders');
    await page.getByRole('tab', { name: 'Entregas en tienda', selected: true }).waitFor();
    await page.getByRole('tab', { name: 'Apartados' }).click();
    isConnected = true;
    await press(app, 'Intentar de nuevo');
    // The count may not start with 0: “12 pedidos” passes, “0 pedidos” does not.
    await page.getByText(/^[1-9]\d* pedidos/).waitFor();
  },
);
