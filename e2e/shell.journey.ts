import { openGallery } from './gallery';
import { journey } from './journey';

/** She has seen what the app shows at its first opening. */
const returning = { '@FIRST_APP_OPENING': 'true', '@FIRST_OPENING_TUTORIALS': 'true' };

const published = (force_update: boolean) => ({
  app_version: JSON.stringify([{ number: '99.0.0', force_update, os: ['android'] }]),
});

journey('A new version can be put off, unless it is required', async (app) => {
  const { page } = app;
  const prompt = page.getByRole('dialog', { name: 'Nueva versión disponible' });

  await app.store(returning);
  await app.control('PUT', 'remote-config', published(false));
  await app.open();
  await prompt.getByRole('button', { name: 'Ahora no' }).click();
  await prompt.waitFor({ state: 'detached' });

  await app.control('PUT', 'remote-config', published(true));
  await app.open();
  await prompt.getByText('La actualización es requerida').waitFor();
  expect(await prompt.getByRole('button').allInnerTexts()).toEqual(['Actualizar']);
  for (let times = 0; times < 3; times++) await page.keyboard.press('Escape');
  expect(await prompt.isVisible()).toBe(true);
});

journey('Screens follow new settings, whatever the list of versions holds', async (app) => {
  const { page } = app;
  await app.signIn('member');
  await app.store(returning);
  await app.control('PUT', 'remote-config', {
    app_version: [{ force_update: true }],
    app_tutorials_videos: [{ title: '¿Cómo compro?', screen: 'Home', available: true, video: [] }],
  });
  // The answer comes once she sees the shop as it is without one.
  await page.route('**/sandbox/remote-config', async (route) => {
    await page.getByRole('tab', { name: 'Vender' }).waitFor();
    await route.continue();
  });
  await app.open();
  await page.getByRole('button', { name: 'Tutoriales' }).waitFor();
});

journey('The bar over the shop leads everywhere, and a visitor to the sign-in', async (app) => {
  const { page } = app;
  await app.store(returning);
  await app.open();
  const places = {
    Menú: '/Home/Menu',
    'Buscar producto por ID o nombre': '/Home/Search',
    'Escanear producto': '/BarcodeScaner',
    Carrito: '/cart',
    Perfil: '/login',
  };
  for (const [name, address] of Object.entries(places)) {
    await page.getByRole('button', { name, exact: true }).click();
    await page.waitForURL(address);
    await page.goBack();
    await page.waitForURL('/');
  }
});

journey('A member whose membership ends can renew it from any screen', async (app) => {
  const { page } = app;
  await app.control('PUT', 'remote-config', { renewal_affiliation_flow: true });
  await app.signIn('renovar@corvessa.example');
  const notice = page.getByRole('button', { name: 'Tu afiliación vence en 9 días' });
  await app.open('/login');
  await notice.click();
  await page.waitForURL('/login/onboarding*');

  await app.open('/Catalogs');
  await notice.waitFor();
  const tab = page.getByRole('tab', { name: 'Catálogos' });
  expect((await tab.boundingBox())?.y).toBeLessThan(844);
  await notice.click();
  await page.waitForURL('/login/onboarding*');
  await notice.waitFor({ state: 'hidden' });
});

journey('The added-to-bag sheet waits for the bag, then sums it up', async (app) => {
  const { page } = app;
  await openGallery(app, 'shell');
  await page.getByRole('button', { name: 'Agregado, varias' }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('progressbar').waitFor();
  expect(await sheet.getByRole('button').allInnerTexts()).toEqual([
    'Ver bolsa ',
    'Seguir Comprando',
  ]);
  await sheet.getByRole('button', { name: 'Ver bolsa (8)' }).waitFor();
  await sheet.getByText('+5').waitFor();
  await sheet.getByText('$10,396').waitFor();
  await sheet.getByRole('button', { name: 'Seguir Comprando' }).click();
  await sheet.waitFor({ state: 'detached' });

  // The line of the bag that can be edited holds two pieces.
  const less = page.getByRole('button', { name: 'Remover' }).first();
  await less.click();
  expect(await less.isDisabled()).toBe(true);
  await page.getByRole('button', { name: 'Agregar', exact: true }).first().click();
  expect(await less.isDisabled()).toBe(false);
});

journey('A given product is saved in a list, and not a batch that was given up', async (app) => {
  const { page } = app;
  await app.signIn('member');
  await openGallery(app, 'shell');
  const openSheet = () => page.getByRole('button', { name: 'Guardar en una lista' }).click();
  const lists = page.getByRole('dialog', { name: 'Selecciona una lista' });
  const naming = page.getByRole('dialog', { name: 'Crear lista' });

  await openSheet();
  await lists.getByRole('button', { name: 'Crear lista' }).click();
  await naming.getByRole('textbox').fill('Pedido de Lupita');
  await naming.getByRole('button', { name: 'Guardar' }).click();
  await naming.getByText('Ya tienes una lista con ese nombre.').waitFor();
  await naming.getByRole('textbox').fill('Navidad');
  // It is made, and can't be read at first.
  app.expectProblems(/500: GET .*\/shopping-lists/);
  await app.fail({ method: 'GET', path: '/v1/shopping-lists*', status: 500 });
  await naming.getByRole('button', { name: 'Guardar' }).click();
  await lists.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await lists.getByRole('radio', { name: 'Navidad', checked: true }).waitFor();

  const saving = page.waitForRequest((request) => request.url().endsWith('/items'));
  await lists.getByRole('button', { name: 'Guardar' }).click();
  expect((await saving).postDataJSON()).toEqual({ sku: '42100150', qty: 1 });
  await page.getByText('Este producto ha sido agregado a tu lista “Navidad”').waitFor();
});

journey(
  'The payment sheet starts on cards, and only its cross or the ground give it up',
  async (app) => {
    const { page } = app;
    await openGallery(app, 'shell');
    const open = () => page.getByRole('button', { name: 'Forma de pago' }).click();
    const sheet = page.getByRole('dialog', { name: 'Forma de pago' });
    const outcome = (text: string) => page.getByRole('alert').filter({ hasText: text }).waitFor();

    await open();
    await sheet.getByRole('radio', { name: 'Pago en efectivo' }).click();
    expect(await sheet.getByRole('textbox').first().inputValue()).toBe('ana@correo.example');
    await page.keyboard.press('Escape');
    await sheet.getByRole('button', { name: 'Pagar en OXXO' }).click();
    await outcome('En OXXO');

    await open();
    await sheet.getByRole('button', { name: 'Pagar con tarjeta' }).waitFor();
    await page.mouse.click(200, 200);
    await outcome('user_cancelled');
  },
);

journey('A page inside the app leads outside, and a strange one isn’t shown', async (app) => {
  const { page, context } = app;
  await context.route('**/novedades', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: '<h1>Novedades</h1><a href="https://ayuda.example/">Ayuda</a>',
    }),
  );
  await context.route('https://ayuda.example/', (route) => route.fulfill({ body: 'Ayuda' }));
  await openGallery(app, 'shell');
  await page.getByRole('button', { name: 'Abrir novedades' }).click();
  const content = page.frameLocator('iframe');
  const opened = context.waitForEvent('page');
  await content.getByRole('link', { name: 'Ayuda' }).click();
  expect((await opened).url()).toBe('https://ayuda.example/');
  await content.getByRole('heading', { name: 'Novedades' }).waitFor();

  await page.getByRole('button', { name: 'Abrir https://otra.example' }).click();
  await page.getByText('Contenido no disponible').waitFor();
  expect(await page.locator('iframe').count()).toBe(1);
});

journey('Turned from landscape to portrait, the tools still stand three in a row', async (app) => {
  const { page } = app;
  await page.setViewportSize({ width: 844, height: 390 });
  await app.signIn('member');
  await app.open('/Store');
  await page.getByText('Escanear producto').waitFor();
  await page.setViewportSize({ width: 390, height: 844 });
  const topOf = async (tool: string) => (await page.getByText(tool).boundingBox())?.y;
  expect(await topOf('Direcciones de tiendas')).toBe(await topOf('Ubicación en tienda'));
});
