import { buffer } from 'node:stream/consumers';
import { type Journey, journey } from './journey';

const openCatalogs = async (app: Journey, tab: string) => {
  await app.open();
  await app.page.getByRole('tab', { name: 'Catálogos' }).click();
  await app.page.getByRole('tab', { name: tab }).click();
};

const shareCatalog = ({ page }: Journey) =>
  page.getByRole('button', { name: 'Descargar o compartir Joyería y Accesorios' }).click();

/** Turned while the catalog is still on its way, the wheel goes for nothing. */
const turnWheel = async ({ page }: Journey) => {
  await page.waitForFunction(
    () => {
      const places = [...document.querySelectorAll('*')].map(({ scrollTop }) => scrollTop).join();
      const isAtRest = document.body.dataset.places === places;
      document.body.dataset.places = places;
      return isAtRest;
    },
    undefined,
    { polling: 500 },
  );
  await page.mouse.wheel(0, 1100);
};

journey(
  'A catalog is turned page by page, and stands still while a page is enlarged',
  async (app) => {
    const { page } = app;
    await app.signIn('customer');
    await app.open();
    await page.getByRole('tab', { name: 'Catálogos' }).click();
    await page.getByPlaceholder('Buscar catálogo por nombre').fill('DAMA');
    await page.getByRole('link').first().click();
    const seePage = (number: number) => page.getByText(`${number}/24`, { exact: true }).waitFor();
    const turn = (name: string) => page.getByRole('button', { name }).click();

    await turn('10 páginas adelante');
    await turn('10 páginas adelante');
    await seePage(21);
    await turn('10 páginas adelante');
    await seePage(24);
    await turn('10 páginas atrás');
    await seePage(14);

    const paper = page.getByRole('img', { name: 'Página 14 de Calzado Dama' });
    const isEnlarged = () => paper.evaluate((one) => one.innerHTML.includes('scale('));
    await paper.dblclick();
    expect(await isEnlarged()).toBe(true);
    await page.mouse.wheel(0, 900);
    await seePage(14);
    await turn('Página siguiente');
    await seePage(15);
    expect(await isEnlarged()).toBe(false);
    await page.mouse.move(200, 400);
    await turnWheel(app);
    await seePage(17);

    // Held sideways its pages are twice as long.
    await page.setViewportSize({ width: 844, height: 390 });
    await page.mouse.move(200, 200);
    await turnWheel(app);
    await seePage(18);
  },
);

journey('A member takes out a catalog, and hears the truth about it', async (app) => {
  const { page } = app;
  app.expectProblems(/catalog-files/);
  await app.signIn('member');
  await openCatalogs(app, 'Básicos');
  await shareCatalog(app);
  await app.fail({ method: 'GET', path: '/catalog-files/880105.pdf', status: 500 });
  await page.getByRole('button', { name: 'Descargar PDF' }).click();
  await page.getByText('Error en la descarga').waitFor();

  await shareCatalog(app);
  await app.hold('GET', '/catalog-files/880105.pdf');
  await page.getByRole('button', { name: 'Descargar PDF' }).click();
  await page.getByRole('button', { name: 'Cancelar descarga' }).click();
  await page.getByText('Descarga cancelada').waitFor();

  await shareCatalog(app);
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    page.getByText('Archivo guardado en Descargas').waitFor(),
    page.getByRole('button', { name: 'Descargar PDF' }).click(),
  ]);
  expect(file.suggestedFilename()).toBe('Joyería_y_Accesorios.pdf');
  const content = (await buffer(await file.createReadStream())).toString('latin1');
  expect([content.slice(0, 5), content.trim().slice(-5)]).toEqual(['%PDF-', '%%EOF']);
});

journey('A catalog without a file is only read', async (app) => {
  const { page } = app;
  app.expectProblems(/earnings-margin/);
  // She has no subscription, with which the shop would make her one.
  await app.signIn('sinmargenes@corvessa.example');
  await openCatalogs(app, 'Mini catálogo');
  const share = page.getByRole('button', { name: 'Compartir catálogo' });
  await page.getByRole('link', { name: 'Catálogo Mini Tenis' }).click();
  await share.waitFor();
  await page.goBack();
  await page.getByRole('link', { name: 'Catálogo Ofertas de Temporada' }).click();
  await page.getByRole('img', { name: 'Página 1 de Ofertas de Temporada' }).waitFor();
  expect(await share.count()).toBe(0);
});

journey(
  'Free catalogs take her prices while the others don’t, and each tab is searched by itself',
  async (app) => {
    const { page } = app;
    await app.signIn('member');
    await app.open('/catalogs/joyeria-y-accesorios/precios');
    await page.getByRole('button', { name: 'Empezar Ahora' }).waitFor();

    await openCatalogs(app, 'Básicos');
    await page.getByPlaceholder('Buscar catálogo por nombre').fill('DAMA');
    await page.getByRole('tab', { name: 'Mini catálogo' }).click();
    await page.getByTestId('catalog-item-0-testID').waitFor();
  },
);

journey(
  'Nobody who has a subscription is offered one because it could not be read',
  async (app) => {
    const { page } = app;
    app.expectProblems(/subscriptions/);
    await app.control('PUT', 'remote-config', { custom_catalogs_disabled: false });
    await app.signIn('member');
    await app.fail({ method: 'GET', path: '/v1/api-composer/subscriptions', status: 500 });
    await openCatalogs(app, 'Con precios');
    await page.getByText('No pudimos cargar tu suscripción').waitFor();
    await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
    await page.getByText(/^Suscripción válida hasta el/).waitFor();

    await app.control('PUT', 'remote-config', { catalogs_from_search_available: true });
    await app.fail({ method: 'GET', path: '/v1/api-composer/subscriptions', status: 500 });
    await app.open('/lp/novedades/productos');
    await page.getByRole('button', { name: 'Exportar resultados en PDF' }).click();
    await page.getByText('No pudimos cargar tu suscripción').waitFor();
    await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
    await page.getByRole('radio', { name: 'Página normal de PDF', checked: true }).waitFor();
  },
);

journey('A message opens a catalog that came out after she had read the list', async (app) => {
  const { page } = app;
  let isOut = false;
  await page.route('**/api-composer/catalogs', async (route) => {
    const response = await route.fetch();
    const all: unknown[] = await response.json();
    await route.fulfill({ response, json: isOut ? all : all.slice(1) });
  });
  await app.signIn('member');
  await openCatalogs(app, 'Básicos');
  await page.getByRole('link', { name: 'Catálogo Calzado Caballero' }).waitFor();
  expect(await page.getByRole('link', { name: 'Catálogo Calzado Dama' }).count()).toBe(0);

  isOut = true;
  const data = { link: 'catalogs/calzado-dama/basico' };
  await app.control('POST', 'push', { title: 'Nuevo catálogo', data });
  await page.getByRole('button', { name: 'Nuevo catálogo' }).click();
  await page.getByRole('img', { name: 'Página 1 de Calzado Dama' }).waitFor();
});
