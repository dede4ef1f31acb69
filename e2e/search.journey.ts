import { type Journey, journey } from './journey';

const heading = ({ page }: Journey, name: string) =>
  page.getByTestId('backComponentPressID').filter({ hasText: name, visible: true });

journey('a few letters find a product, and the way to all of them', async (app) => {
  const { page } = app;
  await app.open();
  await page.getByRole('button', { name: 'Buscar producto por ID o nombre' }).click();
  const field = page.getByPlaceholder('Buscar producto o ID');
  await field.waitFor();
  // The keyboard is open already.
  await page.keyboard.type('tenis');
  await page.getByText('... en DAMA').click();
  await page.getByRole('button', { name: 'Quitar filtro DAMA' }).waitFor();
  await page.getByText('Resultados para ‘tenis’').waitFor();
  await page.goBack();

  await page.getByText(/^Ver todo \(\d+\)$/).waitFor();
  expect(await field.inputValue()).toBe('tenis');
  await page.getByText('Limpiar').click();
  await field.fill('xyzzy');
  await page.getByText('No hay resultados para "xyzzy"').waitFor();

  await field.fill('412 306');
  await page.getByTestId('result-412306').click();
  await page.waitForURL('**/productos/tenis-casual-amapola-412306');
  await page.goBack();
  await field.press('Enter');
  await page.waitForURL('**/productos/tenis-casual-amapola-412306');
  await page.goBack();
  await page.getByText('1 Productos').waitFor();
  await page.getByTestId('product-412306').filter({ visible: true }).waitFor();
  await page.reload();
  await page.getByText('1 Productos').waitFor();
  await heading(app, 'Resultados').waitFor();

  await page.goBack();
  await field.fill('tirelle');
  await field.press('Enter');
  await heading(app, 'Tirelle').waitFor();
});

journey(
  'the way back misses none of the many numbers that she has looked up',
  async ({ page, open }) => {
    await open();
    const numbers = Array.from({ length: 12 }, (_, place) => 412306 + 37 * place);
    for (const number of numbers) {
      await page
        .getByRole('button', { name: /^Buscar/ })
        .filter({ visible: true })
        .click();
      const field = page.getByPlaceholder('Buscar producto o ID').filter({ visible: true });
      await field.fill(String(number));
      await page.getByTestId(`result-${number}`).filter({ visible: true }).click();
      await page.waitForURL(`**/productos/*-${number}`);
    }
    await page.goBack();
    await page.waitForURL('**/Search');
    await page.goBack();
    await page.waitForURL(`**/productos/*-${numbers.at(-2)}`);
  },
);

journey('a product that is found late calls nobody back from her bag', async (app) => {
  const { page } = app;
  await app.open();
  await page.getByRole('button', { name: 'Buscar producto por ID o nombre' }).click();
  const field = page.getByPlaceholder('Buscar producto o ID');
  const bag = heading(app, 'Bolsa de compras');
  // The shop names the product once she is in her bag.
  await page.route(/search\/products\?.*type=full/, async (route) => {
    await bag.waitFor();
    await route.continue();
  });
  await field.fill('412306');
  await field.press('Enter');
  // Then its listing is asked for, in an order, which suggestions have none of.
  const found = page.waitForResponse(/search\/products\?.*type=autocomplete&sort_order/);
  await page.getByRole('button', { name: 'Carrito' }).filter({ visible: true }).click();
  await found;
  await bag.waitFor();
  await page.goBack();
  await page.getByText('1 Productos').waitFor();
});

journey('the menu leads level by level to a listing, after a failed start as well', async (app) => {
  const { page } = app;
  app.expectProblems(/500: GET .*\/search\/menu/);
  await app.fail({ method: 'GET', path: '/v1/search/menu', status: 500 });
  await app.open();
  await page.getByRole('button', { name: 'Menú' }).click();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await page.getByRole('button', { name: 'Ropa' }).click();
  await page.getByRole('button', { name: 'Zapatos' }).click();
  await page.getByRole('link', { name: 'Dama', exact: true }).click();
  await heading(app, 'Dama').waitFor();
  await page.getByRole('link', { name: 'Tenis', exact: true }).click();
  await page.getByRole('button', { name: 'Filtrar(3)' }).waitFor();
  await page.goBack();
  await page.goBack();
  await heading(app, 'Menú').waitFor();
  // It is as she left it.
  await page.getByRole('button', { name: 'Zapatos', expanded: true }).waitFor();

  // Levels share an address, and are told apart after a reload all the same.
  await page.getByRole('link', { name: 'Dama', exact: true }).click();
  await heading(app, 'Dama').waitFor();
  await page.reload();
  await heading(app, 'Dama').waitFor();
  await page.goBack();
  await heading(app, 'Menú').waitFor();
  await page.goForward();
  await heading(app, 'Dama').waitFor();
});
