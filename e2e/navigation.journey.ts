/*
 * Drives the app's navigation in a browser: links, tabs, Back and Forward, reloads, the keyboard,
 * and messages that are pushed to the page and tapped. After a step, a journey waits for an
 * address, a heading or a selected tab, so that the next step starts from a settled screen. Steps
 * build on the history that earlier ones left, so their order is part of what is checked. Screens
 * can lie above one another, which is why many locators ask for the visible match.
 */
import type { Locator } from 'playwright-core';
import { fillBag } from './checkoutSteps';
import { type Journey, journey } from './journey';
import { press } from './signInSteps';

/**
 * Reads the address at once, without waiting, so it belongs after a wait for the screen. The query
 * is left out: '/lp?a=1' gives '/lp'.
 */
const path = ({ page }: Journey) => new URL(page.url()).pathname;
/**
 * A covered screen may have a back button of its own, so only the visible one counts.
 */
const heading = ({ page }: Journey, name: string) =>
  page.getByTestId('backComponentPressID').filter({ hasText: name, visible: true });

/** The shop sends her a message, as soon as the app listens, and she taps it. */
const tapMessage = async ({ page, control }: Journey, title: string, link: string) => {
  // The title is also the name by which the button is found, so messages within a journey have
  // different titles. Links are given without a leading slash.
  const message = { title, data: { link } };
  // The message is posted again every 100 ms until the answer counts at least one page; before
  // that there would be nothing to tap.
  while ((await (await control('POST', 'push', message)).json()).pages === 0) {
    await page.waitForTimeout(100);
  }
  // On phones it lies above sheets, too.
  await page.getByRole('button', { name: title, includeHidden: true }).dispatchEvent('click');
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

  // The bag has to come back from its address alone, and the entries on both sides of it must
  // still work: Back to the tab, Forward to the bag.
  await page.reload();
  await heading(app, 'Bolsa de compras').waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Catálogos', selected: true }).waitFor();
  await page.goForward();
  // This is the screen's own button and not the browser's Back; it has to lead to the same tab.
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

journey('“Back” shows what was there before, in whichever tab', async (app) => {
  const { page } = app;
  await app.signIn('member');
  await app.open();
  // 'Vender' comes twice, so that Back has to retrace the visits and not just the tabs.
  const tabs = [
    ['Vender', '/sales'],
    ['Tiendas', '/Store'],
    ['Vender', '/sales'],
  ] as const;
  for (const [name, place] of tabs) {
    await page.getByRole('tab', { name }).click();
    await page.waitForURL(place);
  }
  await page.getByTestId('searchButton').filter({ visible: true }).click();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await page.waitForURL('/sales');
  await page.getByRole('button', { name: 'Menú' }).click();
  await heading(app, 'Menú').click();
  await page.waitForURL('/sales');
  // The menu was closed by its own button before; this time it stays open, and the browser's Back
  // has to close it.
  await page.getByRole('button', { name: 'Menú' }).click();
  await page.waitForURL('/Home/Menu');
  // Four steps back from the menu. The search and the first menu, both closed by their own
  // buttons, must have left no entries in between.
  for (const place of ['/sales', '/Store', '/sales', '/']) {
    await page.goBack();
    await page.waitForURL(place);
  }
  // One step forward from '/' is the first visit to 'Vender'.
  await page.goForward();
  await page.getByRole('tab', { name: 'Vender', selected: true }).waitFor();
});

journey(
  '“Back” from a place that was opened out of a flow leads to what lay below it',
  async (app) => {
    const { page } = app;
    const product = '/productos/tenis-casual-amapola-412306';
    await app.signIn('member');
    await app.open();
    await tapMessage(app, 'Para ti', product.slice(1));
    await page.getByRole('button', { name: 'Talla 23', exact: true }).click();
    await page.getByRole('button', { name: 'Carrito' }).filter({ visible: true }).click();
    await page.waitForURL('/cart');
    await tapMessage(app, 'Precios', 'sales/lista_de_precios/Centro');
    await page.waitForURL('/sales/lista_de_precios/Centro');
    // The bag was open when the message came, yet Back passes over it to the product below, where
    // the size is still pressed.
    await page.goBack();
    await page.waitForURL(product);
    await page.getByRole('button', { name: 'Talla 23', exact: true, pressed: true }).waitFor();
    await page.goBack();
    await page.waitForURL('/');

    // Its tab has never been open by itself.
    await tapMessage(app, 'Faltantes', 'negados_en_tienda');
    await page.waitForURL('/negados_en_tienda');
    // With no screen of that tab below it, the button leads to the tab's root. That takes the
    // place of the message's entry, so one Back from there reaches '/'.
    await page.getByTestId('backComponentPressID').filter({ visible: true }).click();
    await page.waitForURL('/Store');
    await page.goBack();
    await page.waitForURL('/');
  },
);

journey('a message opens over the product that she is on, which keeps her size', async (app) => {
  // Allows for the one failure that is provoked further down.
  app.expectProblems(/500: GET .*\/inventories/);
  const { page } = app;
  const product = '/productos/tenis-casual-amapola-412306';
  await app.open();
  await app.open(product);
  await page.getByRole('button', { name: 'Talla 23', exact: true }).click();
  // One about the product itself loads it again.
  await app.fail({ method: 'GET', path: '/v1/inventories', status: 500, times: 1 });
  // The failed sizes show that the product was really loaded again. As the failure is used up
  // after one request, the next message about it finds the sizes.
  await tapMessage(app, 'El mismo', product.slice(1));
  await page.getByText('No pudimos consultar las tallas').waitFor();
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  await tapMessage(app, 'Ya llegó', product.slice(1));
  await page.getByRole('button', { name: 'Agregar a bolsa', disabled: false }).waitFor();
  await tapMessage(app, 'Para ella', 'lp/tenis');
  await page.waitForURL('/lp/tenis');
  // Now a landing page and a second product lie over the first one, and the steps back below
  // uncover them one at a time, down to the tab 'Tiendas'.
  await tapMessage(app, 'Otro', 'productos/botin-mezquite-421001');
  await page.waitForURL(/mezquite/);
  await page.goBack();
  await page.waitForURL('/lp/tenis');
  await page.goBack();
  await page.waitForURL(product);
  // The size was chosen before the product was loaded again twice, and must have outlasted both.
  await page.getByRole('button', { name: 'Talla 23', exact: true, pressed: true }).waitFor();
  await page.goBack();
  await page.waitForURL('/Store');
});

journey(
  'after a reload, a tab opens what it is asked for and not what she had left there',
  async (app) => {
    const { page } = app;
    const amapola = '/productos/tenis-casual-amapola-412306';
    const reloadInStores = async () => {
      await page.getByRole('tab', { name: 'Tiendas' }).click();
      // A reload takes whatever address is current, so the tab's own has to be there first.
      await page.waitForURL('/Store');
      await page.reload();
      await page.getByRole('tab', { name: 'Tiendas', selected: true }).waitFor();
    };
    await app.signIn('member');
    await app.open(amapola);
    // Another product takes the place of the one that the page was opened for.
    await page
      .getByText(/^Tenis casual nogal/i)
      .first()
      .click();
    await page.waitForURL(/nogal/);
    // The first product is asked for while another stands in its place; it has to open above that
    // one, as the step back shows.
    await tapMessage(app, 'El de antes', amapola.slice(1));
    await page.waitForURL(amapola);
    await page.goBack();
    await page.waitForURL(/nogal/);

    await reloadInStores();
    await page.getByRole('button', { name: 'Menú' }).click();
    await page.waitForURL('/Home/Menu');
    // Closing the menu must lead to the tab that was reloaded, and not to the product left open
    // elsewhere.
    await heading(app, 'Menú').click();
    await page.waitForURL('/Store');
    await reloadInStores();
    await tapMessage(app, 'Otro', 'productos/botin-mezquite-421001');
    await page.waitForURL(/mezquite/);

    await tapMessage(app, 'Precios', 'sales/lista_de_precios/Centro');
    await page.waitForURL('/sales/lista_de_precios/Centro');
    await reloadInStores();
    // The price list was the last thing open in this tab before the reload, and must not come up
    // instead of what the message asks for.
    await tapMessage(app, 'Evento', 'sales/brivora');
    await page.waitForURL('/sales/brivora');
  },
);

journey('“Back” from a product that she has opened in her bag leads there', async (app) => {
  const { page } = app;
  // A locator looks again each time it is used, so this one serves both visits to the bag.
  const inBag = page.getByText(/^Tenis casual/i).filter({ visible: true });
  await app.signIn('member');
  await fillBag(app, { 41230645: 1 });
  // It stays open in the shop, and would pass for the one in her bag.
  await app.open('/productos/412306');
  await page
    .getByRole('button', { name: /^Carrito/ })
    .first()
    .click();
  await inBag.first().click();
  await page.getByRole('button', { name: 'Talla 23', exact: true }).click();
  await page.goBack();
  await page.waitForURL('/cart');
  await inBag.first().click();
  // The brand leads on to a list of results, and the way back from there ends at '/' and no longer
  // in the bag.
  await page.getByTestId('product-brand').filter({ visible: true }).click();
  await press(app, 'Volver, Resultados');
  await page.waitForURL('/');
});

journey('a message takes her from no form without a question', async (app) => {
  const { page } = app;
  const leaving = page.getByRole('alertdialog', { name: '¿Quieres salir de aquí?' });
  await app.signIn('member');
  await fillBag(app, { 41230645: 1 });
  await app.open('/cart');
  // Waits until the question is gone, so that the next message cannot be answered through the old
  // one.
  const stay = async () => {
    await leaving.getByRole('button', { name: 'Quedarme' }).click();
    await leaving.waitFor({ state: 'detached' });
  };
  await page.getByRole('button', { name: 'Pagar | Apartar' }).click();
  await page.getByText('1. Tipo de envío').waitFor();
  // The links lead to a landing page, a product and the bag itself, and none of them may move her
  // out of the checkout.
  for (const link of ['lp/tenis', 'productos/botin-mezquite-421001', 'cart/VERANO']) {
    await tapMessage(app, link, link);
    await stay();
    expect(path(app)).toBe('/CheckoutFlow');
  }

  // Each row holds a page, the text that opens its form, a field and what to type. An empty opener
  // means that the field is there from the start.
  const forms = [
    ['/Profile/ShippingAddresses', 'Añadir una nueva dirección', 'Código postal', '06700'],
    ['/Profile/MultiOrder', '', 'Ingresar ID', '412306'],
  ] as const;
  for (const [place, opener, label, text] of forms) {
    await app.open(place);
    if (opener) await page.getByText(opener).click();
    const field = page.getByLabel(label);
    await field.fill(text);
    await tapMessage(app, place, 'lp/tenis');
    await stay();
    // Staying has to keep what she typed, and not only the address.
    expect(await field.inputValue()).toBe(text);
  }
  // The last form of the loop is still open and filled in, so the question comes once more, and
  // this time she leaves.
  await tapMessage(app, 'Más ofertas', 'lp/tenis');
  await leaving.getByRole('button', { name: 'Salir' }).click();
  await page.waitForURL('/lp/tenis');
});

journey('the second half of a double tap reaches nothing that it wasn’t meant for', async (app) => {
  const { page } = app;
  const sheet = page.getByRole('dialog');
  // By the page's own clock: on a busy machine the halves would be two taps.
  const tapTwice = async (target: Locator) => {
    // A trial click scrolls to the target and waits until it can be clicked, but does not click,
    // so the box measured next is where the taps will land.
    await target.click({ trial: true });
    const box = await target.boundingBox();
    if (!box) throw new Error('Nothing to tap');
    // The taps go to a point and not to the element, since the second has to hit whatever lies
    // there by then. A box at x 10 that is 40 wide is tapped at x 30.
    const tap = () => page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
    // It can only be stopped at a time that is still to come.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 60_000);
    await tap();
    // The halves are 100 ms apart by the page's clock. The target must be gone before the second,
    // or that tap would just hit it again.
    await page.clock.runFor(100);
    await target.waitFor({ state: 'hidden' });
    await tap();
    // Gives whatever the second tap may have set off half a second to happen, before the address
    // is read.
    await page.clock.runFor(500);
    await page.clock.resume();
    return path(app);
  };
  // Sheets go at once.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // The page's timers can only be held if the clock is replaced before the page is loaded.
  await page.clock.install();
  // Visitors are soon asked to sign in.
  await app.signIn('customer');
  await app.open();
  expect(await tapTwice(page.getByRole('button', { name: 'Menú', exact: true }))).toBe(
    '/Home/Menu',
  );
  // The profile lies below the one, the menu below the other.
  expect(await tapTwice(page.getByRole('button', { name: 'Cerrar' }))).toBe('/');
  await page.getByText('Outlet de productos').click();
  await page.getByRole('button', { name: /^Ordenar por/ }).click();
  // Taken while the sheet is open: closing it with a double tap must neither leave the listing nor
  // open a product beneath.
  const listing = path(app);
  expect(await tapTwice(sheet.getByRole('button', { name: 'Cerrar' }))).toBe(listing);
  expect(await sheet.count()).toBe(0);
  expect(await tapTwice(page.getByTestId('backComponentPressID'))).toBe('/');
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
    // Hidden lists of tabs count too, so a second copy of the shop under another screen would make
    // this 2.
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
  // An open sheet takes up a step of the history without changing the address, so this closes it
  // and stays on '/lp'.
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  expect(path(app)).toBe('/lp');

  // To tap the button, the browser may have scrolled the list, which hides the bar.
  await page.mouse.move(200, 600);
  // The wheel acts where the pointer is, which is why the mouse is moved over the list first.
  // Scrolling up brings the bar back.
  await page.mouse.wheel(0, -500);
  await page.getByRole('button', { name: 'Carrito' }).click();
  await page.waitForURL('/cart');
  await page.goBack();
  await sorting.click();
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  // A sheet closed with Escape must leave no step behind, or this one press would not reach '/'.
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
  // The arrow only moves the focus to the next tab; Space opens it.
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('Space');
  const bag = page.getByRole('button', { name: 'Carrito' });
  await bag.focus();
  await page.keyboard.press('Enter');
  await heading(app, 'Bolsa de compras').waitFor();
  // The first stop in the bag has to be its own back button, and nothing on the screen that it
  // covers.
  await page.keyboard.press('Tab');
  expect(await heading(app, 'Bolsa de compras').evaluate((one) => one.matches(':focus'))).toBe(
    true,
  );
  await page.keyboard.press('Enter');
  await page.waitForURL('/Catalogs');
  // Closing the bag returns the focus to the button that had opened it, so the keyboard goes on
  // from there.
  expect(await bag.evaluate((one) => one.matches(':focus'))).toBe(true);
});

journey('a section whose code is out of reach can be tried again', async (app) => {
  const { page, context } = app;
  app.expectProblems(/no answer|dynamically imported/);
  await app.open();
  // The first screen has to be up before scripts are cut off, as it needs its own.
  await page.getByRole('tab', { name: 'Inicio' }).waitFor();
  await context.route('**/*.js', (route) => route.abort('internetdisconnected'));
  await page.getByRole('tab', { name: 'Catálogos' }).click();
  const again = page.getByRole('button', { name: 'Intentar de nuevo' });
  await again.waitFor();
  // Must come before the second try, which would otherwise fail like the first.
  await context.unroute('**/*.js');
  await again.click();
  await page.getByRole('button', { name: 'Carrito' }).waitFor();
});
