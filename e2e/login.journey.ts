import { journey } from './journey';
import { enter, tryPassword } from './signInSteps';

// Wrong passwords, a service that is down, and the bag that she doesn't have yet.
const refusals =
  /answer (400|503): POST .*\/(identity|migrate\/)$|answer 404: GET .*\/carts\/mine$/;

journey('a visitor signs in from the shop and is back in it', async (app) => {
  app.expectProblems(refusals);
  app.expectProblems(/no answer/);
  const { page } = app;
  await app.store({ '@FIRST_APP_OPENING': 'true' });
  await app.open();
  await page.getByRole('button', { name: 'Perfil' }).click();

  await enter(app, 'socia@corvessa');
  await page
    .getByText('Por favor, ingresar un correo electrónico o número de socia válido.')
    .waitFor();
  expect(await page.getByRole('button', { name: 'Siguiente' }).isDisabled()).toBe(true);
  await enter(app, 'socia@corvessa.example');

  await page.getByText('Correo: socia@corvessa.example').waitFor();
  await tryPassword(app, 'equivocada');
  await page.getByText('Tu contraseña fue ingresada incorrectamente').waitFor();

  // Nothing is held against her while the network or the service is down.
  await page.route('**/identity', (route) => route.abort());
  await tryPassword(app, 'socia123');
  await page.getByText(/Parece que no tienes internet/).waitFor();
  await page.route('**/identity', (route) => route.fulfill({ status: 503 }));
  await tryPassword(app, 'socia123');
  await page.getByText(/No se pudo completar la operación/).waitFor();
  await page.unroute('**/identity');

  await tryPassword(app, 'socia123');
  await page.getByRole('tab', { name: 'Vender' }).waitFor();
  expect(new URL(page.url()).pathname).toBe('/');
});

journey('on a small phone the keyboard leaves the button in sight', async (app) => {
  const { page } = app;
  const isInSight = () =>
    page.waitForFunction(() =>
      [...document.querySelectorAll('[aria-label="Siguiente"]')].some(
        (button) =>
          button.checkVisibility({ visibilityProperty: true }) &&
          button.getBoundingClientRect().bottom <= innerHeight,
      ),
    );
  await app.open('/login');
  await page.setViewportSize({ width: 360, height: 360 });
  await isInSight();
  await enter(app, '100001');
  await page.getByText('Socia ID: 100001').waitFor();
  await isInSight();
});

for (const [identifier, wrongPasswords, address] of [
  ['pendiente@corvessa.example', 0, '/Login/AccountActivation'],
  ['bloqueada@corvessa.example', 0, '/Login/BlockedAccount'],
  ['socia@corvessa.example', 2, '/Login/RecoverPassStep'],
  ['100001', 2, '/Login/AccountActivation'],
] as const) {
  const when = wrongPasswords ? ' after her second wrong password' : '';
  journey(`${identifier} is led on to ${address}${when}`, async (app) => {
    app.expectProblems(refusals);
    await app.open('/login');
    await enter(app, identifier);
    for (let tried = 0; tried < wrongPasswords; tried++) await tryPassword(app, 'equivocada');
    await app.page.waitForURL(`**${address}`);
  });
}
