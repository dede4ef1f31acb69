import { openCheckout, payOnWeb } from './checkoutSteps';
import { type Journey, journey } from './journey';
import { press } from './signInSteps';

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
  const isPaid = page.waitForResponse(
    (answer) => answer.url().includes('/payment-pages/') && answer.request().method() === 'POST',
  );
  await payOnWeb(app, /4242/);
  await isPaid;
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
  await payOnWeb(app, /4242/);
  await page.getByText('Tu pedido ha sido confirmado con éxito').waitFor();
});
