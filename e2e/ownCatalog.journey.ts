import { type Journey, journey } from './journey';
import { press } from './signInSteps';

// The PDF isn't there at once, and the app asks for it until it is.
const notReady = /404.*custom-catalog/;

/** The shop is at work on a catalog until what is answered gets called. */
const keepMaking = async ({ page }: Journey) => {
  const address = /\/custom-catalog\/\d+\/\d+$/;
  await page.route(address, (route) => route.fulfill({ status: 404 }));
  return () => page.unroute(address);
};

journey('A member puts her prices into a catalog and passes it on', async (app) => {
  const { page, context, control, fail, signIn, open, expectProblems } = app;
  expectProblems(notReady);
  await context.grantPermissions(['clipboard-read', 'clipboard-write', 'geolocation']);
  await control('PUT', 'remote-config', { custom_catalogs_disabled: false });
  await signIn('member');
  await open();
  await page.getByRole('tab', { name: 'Catálogos' }).click();
  await page.getByTestId('catalog-item-0-testID').click();
  await press(app, 'Empezar Ahora');
  // Who taps twice goes one step on.
  await page.getByRole('button', { name: 'Continuar' }).dblclick();
  // On a poor connection she isn't taken for somebody without a web store.
  expectProblems(/503.*custom-stores/);
  await fail({
    method: 'GET',
    path: '/v1/api-composer/custom-stores',
    delay: 3000,
    status: 503,
  });
  await press(app, 'Continuar');
  await page.getByRole('textbox').first().fill('Hola, soy Lupita');
  const ready = page.waitForResponse(
    (answer) => notReady.test(`404 ${answer.url()}`) && answer.ok(),
  );
  const finish = await keepMaking(app);
  await press(app, 'Crear catálogo');
  // Until it is ready she does something else, and isn't called away from it.
  await press(app, 'Seguir en la app');
  await page.waitForURL(/\/Catalogs$/);
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  await finish();
  await ready;
  await page.waitForTimeout(500);
  expect(new URL(page.url()).pathname).toBe('/Store');
  // A client may be the first to find it.
  await page.getByRole('button', { name: 'Perfil' }).click();
  await page.getByRole('switch', { name: 'Modo cliente' }).click();
  await page.goBack();
  await page.getByRole('tab', { name: 'Catálogos' }).click();
  const link = page.getByText('Link Bolsa de Compras');
  await link.waitFor({ timeout: 30_000 });
  expect(await page.getByText(/Ganancia/).count()).toBe(0);
  // It is there for as long as its page is.
  await page.reload();
  await link.click();
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await page.getByText(/copiado/i).waitFor();
  expect(await copied()).toMatch(/http/);
  await press(app, 'Ir a mis catálogos');
  await page.waitForURL(/\/Catalogs$/);
});

journey('A catalog that gets ready waits until she has made the next one', async (app) => {
  const { page, control, signIn, open, expectProblems } = app;
  expectProblems(notReady);
  await control('PUT', 'remote-config', { custom_catalogs_disabled: false });
  await signIn('member');
  await open();
  const begin = async (prices: string, greeting: string) => {
    await page.getByRole('tab', { name: 'Catálogos' }).click();
    await page.getByTestId('catalog-item-0-testID').click();
    await press(app, 'Empezar Ahora');
    await page.getByRole('radio', { name: prices }).click();
    await press(app, 'Continuar');
    await page.getByRole('heading', { name: /^(Tipo de ganancia|Ofertas)$/ }).waitFor();
    await press(app, 'Continuar');
    await page.getByRole('textbox').first().fill(greeting);
  };
  /** Answers the name of the file that she keeps for her clients. */
  const seeResult = async (prices: string) => {
    await page.getByText(`Calzado Dama · ${prices}`).waitFor({ timeout: 30_000 });
    const file = page.waitForEvent('download');
    await press(app, 'Descargar PDF');
    return (await file).suggestedFilename();
  };

  await begin('Con precios', 'Hola, soy Lupita');
  const finish = await keepMaking(app);
  const ready = page.waitForResponse(
    (answer) => answer.url().endsWith('/custom-catalog/100001/880101') && answer.ok(),
  );
  await press(app, 'Crear catálogo');
  await press(app, 'Seguir en la app');
  await begin('Sin precios', 'Hola otra vez');
  await finish();
  await ready;
  await page.waitForTimeout(500);
  expect(await page.getByRole('textbox').first().inputValue()).toBe('Hola otra vez');

  await press(app, 'Crear catálogo');
  const second = await seeResult('Sin precios');
  await press(app, 'Ir a mis catálogos');
  // One doesn't take the place of the other.
  expect(await seeResult('Ganancia de 30%')).not.toBe(second);
  await press(app, 'Ir a mis catálogos');
  await page.waitForURL(/\/Catalogs$/);
});

const goToWelcomePage = async (app: Journey) => {
  for (const title of ['Tipo de catálogo', 'Tipo de ganancia', 'Página de bienvenida']) {
    await press(app, 'Continuar');
    await app.page.getByRole('heading', { name: title, exact: true }).waitFor();
  }
};

journey('A member makes a catalog from what she has found', async (app) => {
  const { page, control, signIn, open, expectProblems } = app;
  expectProblems(notReady);
  await control('PUT', 'remote-config', {
    custom_catalogs_disabled: false,
    catalogs_from_search_available: true,
  });
  await signIn('member');
  await open();
  const goToCatalogs = () => page.getByRole('tab', { name: 'Catálogos' }).click();
  await goToCatalogs();
  await page.getByTestId('catalog-item-0-testID').click();
  await press(app, 'Empezar Ahora');
  await page.getByRole('radio', { name: 'Sin precios' }).click();
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await page.getByRole('button', { name: 'Buscar producto por ID o nombre' }).click();
  await page.getByPlaceholder('Buscar producto o ID').fill('tenis');
  await page.getByText(/^Ver todo \(\d+\)$/).click();
  await page.getByRole('button', { name: 'Filtrar', exact: true }).click();
  await page.getByRole('button', { name: 'Color' }).click();
  await page.getByRole('checkbox', { name: /^NEGRO/ }).click();
  await page.getByRole('button', { name: /^Aplicar/ }).click();
  await press(app, 'Exportar resultados en PDF');
  await goToWelcomePage(app);
  await press(app, 'Crear catálogo');
  await page.getByText('tenis, NEGRO · Ganancia de 30%').waitFor({ timeout: 30_000 });
  // Whoever goes back from there can make another one. She hasn't passed this one on.
  await page.goBack();
  await press(app, 'Salir');
  await page.getByRole('heading', { name: 'Tipo de PDF', exact: true }).waitFor();

  // The one that she had begun before is still without her prices.
  await page.goBack();
  await goToCatalogs();
  await press(app, 'Continuar');
  await press(app, 'Continuar');
  const asked = page.waitForRequest(/custom-catalogs$/);
  await press(app, 'Crear catálogo');
  expect((await asked).postDataJSON().catalog_type).toBe('REGULAR_NO_PROMO');
});

journey('Of the new products of one catalog, she takes that catalog’s pages', async (app) => {
  const { page, control, signIn, open, expectProblems } = app;
  expectProblems(notReady);
  await control('PUT', 'remote-config', { catalogs_from_search_available: true });
  await signIn('member');
  await open('/lp/novedades/productos');
  await page.getByRole('button', { name: 'Catálogos: Todos los catálogos' }).click();
  await page.getByRole('checkbox', { name: 'CALZADO DAMA' }).click();
  await press(app, 'Guardar');
  await press(app, 'Exportar resultados en PDF');
  await page.getByRole('radio', { name: 'Páginas del catálogo original' }).click();
  await goToWelcomePage(app);
  await keepMaking(app);
  const asked = page.waitForRequest(/by-search-results/);
  await press(app, 'Crear catálogo');
  const { catalog_id, search } = (await asked).postDataJSON();
  expect(catalog_id).toBe('880101');
  expect(search.filter).toContain('"is_new":true');

  // While it is being made, she can have another one made.
  await press(app, 'Seguir en la app');
  await page.waitForURL(/\/Catalogs$/);
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await press(app, 'Exportar resultados en PDF');
  const firstStep = page.getByRole('heading', { name: 'Tipo de PDF', exact: true });
  await firstStep.waitFor();

  // Half-way she looks for something else: what she chose isn't meant for that.
  await press(app, 'Continuar');
  await firstStep.waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Inicio' }).click();
  await page.getByRole('button', { name: 'Quitar filtro CALZADO DAMA' }).click();
  await press(app, 'Exportar resultados en PDF');
  await firstStep.waitFor();
});
