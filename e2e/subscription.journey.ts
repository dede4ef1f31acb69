import { fillBag, payOnWeb } from './checkoutSteps';
import { journey } from './journey';
import { press } from './signInSteps';

journey('A member buys single catalogs, and has her bag again afterwards', async (app) => {
  const { page, control, signIn, expectProblems } = app;
  await control('PUT', 'remote-config', { custom_catalogs_disabled: false });
  await signIn('empleada@corvessa.example');
  await fillBag(app, { 41230645: 1 });
  await page.getByRole('tab', { name: 'Catálogos' }).click();
  await page.getByText('Con precios').click();
  await press(app, 'Catálogo individual');

  const catalogs = page.getByRole('checkbox');
  await catalogs.first().click();
  await catalogs.nth(1).click();
  await page.getByText('2 Catálogos').waitFor();
  await page.getByText('$58').waitFor();

  await press(app, 'Continuar');
  await page.getByText('Total a pagar').waitFor();
  // One of them is hers already.
  await press(app, 'Continuar con pago');
  await page.getByText('Ya puedes personalizar sin pagar: Calzado Dama.').waitFor();
  await page.getByRole('button', { name: 'Cancelar' }).click();
  await press(app, 'Editar');
  // Another choice takes the place of the first one.
  await catalogs.nth(2).click();
  await page.getByText('$29').first().waitFor();
  await press(app, 'Continuar');
  await page.getByText('Total a pagar').waitFor();

  // What was ordered on another device isn't paid twice, unless she chooses it again.
  await page.getByRole('button', { name: 'Continuar con pago', disabled: false }).waitFor();
  expectProblems(/answer 404: GET .*totals/);
  const cart = await page.evaluate(() => localStorage.getItem('cart'));
  await control('DELETE', `carts/${cart?.replace(/\D/g, '')}`);
  await press(app, 'Continuar con pago');
  await page.getByText('Tu suscripción ya no está en tu bolsa').waitFor();
  await press(app, 'Entendido');
  await catalogs.nth(2).click();
  await press(app, 'Continuar');
  await page.getByText('Total a pagar').waitFor();
  await press(app, 'Continuar con pago');
  await payOnWeb(app, /4242/);
  await page.getByText('Tu compra del catálogo personalizado ha sido confirmada').waitFor();
  await press(app, 'Volver a catálogos');
  await app.open('/cart');
  await page.getByText('Bolsa de compras (1)').waitFor();
});

journey('A subscription that a till has taken is there once she comes back to it', async (app) => {
  const { page, control, open, signIn, expectProblems } = app;
  await control('PUT', 'remote-config', { custom_catalogs_disabled: false });
  await signIn('renovar@corvessa.example');
  await open();
  await page.getByRole('tab', { name: 'Catálogos' }).click();
  await page.getByText('Con precios').click();
  await press(app, 'Extender suscripción');
  await press(app, 'Continuar');
  await page.getByText(/^Pagar en tienda/).click();
  await press(app, 'Continuar con pago');
  const number = await page.getByText(/^Pedido #/).innerText();
  await press(app, 'Volver a catálogos');
  await page.getByText(/^Tu suscripción venció/).waitFor();

  await control('POST', `orders/${number.replace(/\D/g, '')}/payment`);
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await page.getByText(/^Suscripción válida hasta/).waitFor();

  // The app ends while she pays. Started anew, it leads back to her catalogs all the same.
  await press(app, 'Extender suscripción');
  await press(app, 'Continuar');
  await page.getByText('Acabas de pagar tu suscripción').waitFor();
  await press(app, 'Continuar');
  await press(app, 'Continuar con pago');
  const provider = page.frameLocator('iframe').getByText(/^Pedido \d/);
  const order = (await provider.innerText()).replace(/\D/g, '');
  await open();
  await press(app, 'Perfil');
  // Once it is paid, its cart has gone.
  expectProblems(/answer 404: .*carts/);
  await control('POST', `orders/${order}/payment`);
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await page.getByText(/^Recibimos tu solicitud/).waitFor();
  await press(app, 'Volver a catálogos');
  await page.getByRole('tab', { name: 'Catálogos', selected: true }).waitFor();
});
