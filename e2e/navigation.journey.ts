import { type Journey, journey } from './journey';

const path = ({ page }: Journey) => new URL(page.url()).pathname;
const heading = ({ page }: Journey, name: string) =>
  page.getByTestId('backComponentPressID').filter({ hasText: name, visible: true });

/** The shop sends her a message, as soon as the app listens, and she taps it. */
const tapMessage = async ({ page, control }: Journey, title: string, link: string) => {
  const message = { title, data: { link } };
  while ((await (await control('POST', 'push', message)).json()).pages === 0) {
    await page.waitForTimeout(100);
  }
  await page.getByRole('button', { name: title }).click();
};

journey('a link opens its screen, which a reload and the way back find again', async (app) => {
  const { page } = app;
  await app.signIn('member');
  await app.open('/sales/lista_de_precios/Centro?utm_source=correo');
  await heading(app, 'Lista de precios').waitFor();
  await page.getByRole('tab', { name: 'Catálogos' }).click();
  await page.getByRole('button', { name: 'Carrito' }).click();
  await heading(app, 'Bolsa de compras').waitFor();
  expect(path(app)).toBe('/cart');

  await page.reload();
  await heading(app, 'Bolsa de compras').waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Catálogos', selected: true }).waitFor();
  await page.goForward();
  await heading(app, 'Bolsa de compras').click();
  await page.waitForURL('/Catalogs');
});

journey('a tapped message opens its place over what was open', async (app) => {
  const { page } = app;
  await app.open();
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  await tapMessage(app, 'Tu cupón', 'cart/VERANO');
  await heading(app, 'Bolsa de compras').waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Tiendas', selected: true }).waitFor();
});

journey('a link finds its place from inside any flow, and the shop is there once', async (app) => {
  const { page } = app;
  await app.signIn('member');
  const ways = [
    ['/cart', 'cart/VERANO', '/cart/VERANO'],
    ['/login', 'login/onboarding/AB12', '/login/onboarding/AB12'],
    ['/Profile', 'finavel', '/finavel'],
    ['/login', 'cart', '/cart'],
    ['/cart', 'sales/lista_de_precios/Centro', '/sales/lista_de_precios/Centro'],
  ] as const;
  for (const [open, link, place] of ways) {
    await app.open(open);
    await tapMessage(app, link, link);
    await page.waitForURL(place);
    expect(await page.getByRole('tablist', { includeHidden: true }).count()).toBe(1);
  }
  // The bag that was open lies above the shop no more.
  await page.getByRole('tab', { name: 'Vender', selected: true }).waitFor();
});

journey('“Back” closes the sheet that is open, and then leaves the screen', async (app) => {
  const { page } = app;
  await app.open('/lp');
  const sorting = page.getByRole('button', { name: /^Ordenar por/ });
  const sheet = page.getByRole('dialog');
  await sorting.click();
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  expect(path(app)).toBe('/lp');

  await page.getByRole('button', { name: 'Carrito' }).click();
  await page.waitForURL('/cart');
  await page.goBack();
  await sorting.click();
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  await page.getByTestId('backComponentPressID').click();
  await page.waitForURL('/');

  await page.getByText('Outlet de productos').click();
  await sorting.click();
  await sheet.waitFor();
  // Twice in a row: the sheet is still on its way out.
  await page.evaluate(() => {
    const goOn = () => {
      if (document.querySelector('dialog[inert]')) history.back();
      else requestAnimationFrame(goOn);
    };
    history.back();
    goOn();
  });
  await page.waitForURL('/');
});

journey('the keyboard opens a tab, and never reaches a covered screen', async (app) => {
  const { page } = app;
  await app.open();
  await page.getByRole('tab', { name: 'Inicio' }).focus();
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Space');
  const bag = page.getByRole('button', { name: 'Carrito' });
  await bag.focus();
  await page.keyboard.press('Enter');
  await heading(app, 'Bolsa de compras').waitFor();
  await page.keyboard.press('Tab');
  expect(await heading(app, 'Bolsa de compras').evaluate((one) => one.matches(':focus'))).toBe(
    true,
  );
  await page.keyboard.press('Enter');
  await page.waitForURL('/Catalogs');
  expect(await bag.evaluate((one) => one.matches(':focus'))).toBe(true);
});

journey('a section whose code is out of reach can be tried again', async (app) => {
  const { page, context } = app;
  app.expectProblems(/no answer|dynamically imported/);
  await app.open();
  await page.getByRole('tab', { name: 'Inicio' }).waitFor();
  await context.route('**/*.js', (route) => route.abort('internetdisconnected'));
  await page.getByRole('tab', { name: 'Catálogos' }).click();
  const again = page.getByRole('button', { name: 'Intentar de nuevo' });
  await again.waitFor();
  await context.unroute('**/*.js');
  await again.click();
  await page.getByRole('button', { name: 'Carrito' }).waitFor();
});
