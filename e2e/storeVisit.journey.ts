import { journey } from './journey';

journey('Whoever visits a store finds where a shoe stands, and the other stores', async (app) => {
  const { page, open } = app;
  await open('/');
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  await page.getByRole('button', { name: 'Direcciones de tiendas' }).waitFor();
  expect(await page.getByRole('button', { name: 'Mi lista de compras' }).count()).toBe(0);
  await page.getByRole('button', { name: 'Ubicación en tienda' }).click();
  const ids = page.getByRole('textbox', { name: 'Ingresa ID' });
  expect(await ids.isDisabled()).toBe(true);
  await page.getByRole('button', { name: 'Seleccionar tienda' }).click();
  await page.getByRole('radio', { name: /^Tacubaya/ }).click();

  const search = page.getByRole('button', { name: 'Buscar', exact: true });
  await search.click();
  expect(await search.isDisabled()).toBe(true);
  await ids.fill('412-306');
  await page.getByRole('button', { name: 'Agregar otro producto' }).click();
  await ids.nth(1).fill('1');
  await search.click();
  await page.getByText('Algunos de los productos buscados no fueron encontrados').waitFor();
  await page.getByText('ID: 412306').waitFor();
  await page.getByText('Pasillo: ').first().waitFor();
  await page.getByRole('button', { name: 'Borrar búsqueda' }).click();
  expect([await ids.count(), await ids.inputValue()]).toEqual([1, '']);

  await page.getByRole('button', { name: 'Volver, Ubicación en tienda' }).click();
  await page.getByRole('button', { name: 'Direcciones de tiendas' }).click();
  await page.getByText('Tienda Tacubaya').waitFor();
  await page.getByRole('button', { name: 'Acapulco' }).click();
  await page.getByRole('button', { name: /^Llamar a la tienda Acapulco/ }).waitFor();
  await page.getByRole('button', { name: 'Campeche' }).click();
  await page.getByRole('button', { name: /^Llamar a la tienda Campeche/ }).waitFor();
  expect(await page.getByRole('button', { name: /^Llamar a la tienda Acapulco/ }).count()).toBe(0);
});

journey('She walks through her list, and has the rest sent home', async (app) => {
  const { page, open, signIn, fail, expectProblems } = app;
  expectProblems(/answer 500: GET .*(shopping-lists|inventories)|answer 400: POST .*carts/);
  await signIn('member');
  await open('/');
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  await page.getByRole('button', { name: 'Mi lista de compras' }).click();
  await page.route(/inventories.*412454/, (route) => route.fulfill({ status: 500 }));
  await page.getByRole('button', { name: 'Ver lista' }).click();
  await page.getByText('Nave B').waitFor();
  // The belt isn't sent home. Of the shoe that couldn't be looked up, nobody says so.
  await page.getByText('Disponible para entrega a domicilio', { exact: true }).nth(6).waitFor();
  const notSent = page.getByText('No disponible para entrega a domicilio');
  await notSent.first().waitFor();
  expect(await notSent.count()).toBe(1);

  // In another store there may be no network; what she saw stays.
  await fail({ method: 'GET', path: '/v1/api-composer/shopping-lists/701', status: 500 });
  await page.getByRole('button', { name: 'Tlalnepantla' }).click();
  await page.getByRole('radio', { name: /^Tacubaya/ }).click();
  await page.getByText('Hubo un problema al cargar la información').waitFor();
  await page.getByRole('button', { name: 'Tlalnepantla', exact: true }).waitFor();
  await page.getByText('Nave B').waitFor();

  const missing = page.getByRole('button', { name: 'No lo encontré' });
  for (const index of [0, 1]) {
    const marked = page.waitForResponse((answer) => answer.request().method() === 'PATCH');
    await missing.nth(index).click();
    await marked;
  }
  await page.getByRole('button', { name: /^Pedir a domicilio/ }).click();
  const order = page.getByRole('dialog', { name: 'Entrega a domicilio' });
  const add = order.getByRole('button', { name: 'Agregar a la bolsa de compras' });
  expect(await add.isDisabled()).toBe(true);
  for (const box of await order.getByRole('checkbox').all()) await box.click();
  await order.getByRole('button', { name: 'Agregar', exact: true }).nth(1).click();

  // The bag refuses the first one: only the other one is confirmed.
  await fail({ method: 'POST', path: '/v1/carts/*', status: 400 });
  await add.click();
  const bag = page.getByRole('dialog', { name: 'Agregado a tu bolsa' });
  await bag.getByText('Tenis de lona Jade').waitFor();
  // Three pieces of it.
  await bag.getByText('$1,437').waitFor();
  await bag.getByRole('button', { name: 'Seguir Comprando' }).click();
  await page.getByText('Lo agregaste a tu bolsa de compras').waitFor();
  expect(await page.getByText('Lo agregaste a tu bolsa de compras').count()).toBe(1);
});
