import { type Journey, journey } from './journey';
import { enter, tryPassword } from './signInSteps';

const open = async (app: Journey, product: string) => {
  await app.open(`/productos/${product}`);
  await app.page.getByRole('button', { name: 'Agregar a bolsa' }).waitFor();
};
const SNEAKER = '412306';
/** Only one store has it, and it isn't sent home. */
const IN_ONE_STORE = '412528';

const press = ({ page }: Journey, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();
const chooseSize = (app: Journey, size: string) => press(app, `Talla ${size}`);

const firstCard = ({ page }: Journey) => page.locator('[data-testid^="product-4"]:visible').first();

interface Records {
  analytics: { name: string; params: Record<string, unknown> }[];
  fitAdvice: { path: string }[];
}
const readRecords = async ({ control }: Journey): Promise<Records> =>
  (await control('GET', 'records')).json();

/** Whether statistics and the fit-advice service have heard of a purchase. */
const isPurchaseKnown = async (app: Journey) => {
  const { analytics, fitAdvice } = await readRecords(app);
  return [analytics.some(({ name }) => name === 'add_to_cart'), fitAdvice.length > 0];
};

const until = async (isTrue: () => Promise<boolean>) => {
  for (let tries = 0; !(await isTrue()); tries++) {
    if (tries > 50) throw new Error('It never came true');
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
};

journey('a visitor buys what she sees in a listing', async (app) => {
  const { page } = app;
  await app.open('/lp');
  const card = firstCard(app);
  const [, name = '', price = ''] =
    (await card.getAttribute('aria-label'))?.match(/(.*?), (?:de )?\((\d+)\)/) ?? [];
  // What the listing knows is there at once, though the shop takes its time.
  const answer = await app.hold('GET', '/v1/products-full/*');
  await card.click();
  await page.getByRole('heading', { name }).waitFor();
  await page.getByTestId('product-id').waitFor();
  await answer();

  // This browser has neither a share sheet nor a clipboard for pages.
  await press(app, 'Compartir');
  await page.getByText('Enlace copiado').waitFor();

  const bag = page.getByRole('button', { name: 'Agregar a bolsa' });
  await page.getByText('Talla: Seleccione una talla').waitFor();
  expect(await bag.isDisabled()).toBe(true);
  await chooseSize(app, '24');
  await press(app, 'Agregar');
  await bag.click();
  await page.getByText('Agregado a tu bolsa').waitFor();
  await page.getByText(`$${(2 * Number(price)).toLocaleString('en')}`).waitFor();
  await until(async () => (await isPurchaseKnown(app)).every(Boolean));
  await press(app, 'Ver bolsa (2)');
  await page.waitForURL(/\/cart$/);
});

journey('what could not be added is not said to be in the bag', async (app) => {
  const { page } = app;
  app.expectProblems(/50[03]: (POST|GET) .*\/carts/);
  await open(app, SNEAKER);
  await chooseSize(app, '24');
  await app.fail({ method: 'POST', path: '/v1/carts*', status: 500, times: 9 });
  const goOn = page.getByRole('button', { name: 'Seguir Comprando' });
  /** Answers how to let the shop refuse it. */
  const add = async () => {
    let refuse = () => {};
    const isRefused = new Promise<void>((resolve) => {
      refuse = resolve;
    });
    await page.route('**/v1/carts*', (route) => isRefused.then(() => route.continue()));
    await press(app, 'Agregar a bolsa');
    await goOn.waitFor();
    return refuse;
  };

  const refuse = await add();
  // Others have bought the last pair while she looked at it.
  await page.route(
    /\/inventories\//,
    async (route) => {
      const response = await route.fetch();
      const inventory = await response.json();
      const sizes: { size_label: string }[] = inventory.availabilities;
      const availabilities = sizes.filter(({ size_label }) => size_label !== '24');
      await route.fulfill({ response, json: { ...inventory, availabilities } });
    },
    { times: 1 },
  );
  refuse();
  await page.getByText('Hubo un error al obtener la información.').waitFor();
  await goOn.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Talla 24', exact: true }).waitFor({ state: 'detached' });
  await chooseSize(app, '25');
  expect(await page.getByText('Agregado a tu bolsa').count()).toBe(0);
  expect(await isPurchaseKnown(app)).toEqual([false, false]);

  // Elsewhere she reads what has failed.
  const refuseLate = await add();
  await goOn.click();
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  refuseLate();
  await page.getByText('No pudimos agregar el producto a tu bolsa.').waitFor();
});

journey('another product on the same page starts without a size', async (app) => {
  const { page } = app;
  await app.signIn('customer');
  await open(app, SNEAKER);
  await chooseSize(app, '24');
  const buttons = ['Agregar a bolsa', 'Agregar a lista'].map((name) =>
    page.getByRole('button', { name, exact: true }),
  );
  const areDisabled = () => Promise.all(buttons.map((button) => button.isDisabled()));
  expect(await areDisabled()).toEqual([false, false]);

  // In another colour, and then as one of the products like it.
  await press(app, 'Color NEGRO');
  await page.getByTestId('product-id').getByText('412343').waitFor();
  expect(await areDisabled()).toEqual([true, true]);
  await chooseSize(app, '24');
  const related = page.getByTestId('related-products').getByRole('link').first();
  const name = (await related.innerText()).match(/ID: (\d+)/)?.[1];
  await related.click();
  await page
    .getByTestId('product-id')
    .getByText(name ?? '')
    .waitFor();
  expect(await areDisabled()).toEqual([true, true]);

  await page
    .getByRole('button', { name: /^Talla / })
    .first()
    .click();
  await press(app, 'Agregar a bolsa');
  await page.getByText('Agregado a tu bolsa').waitFor();
  await page.getByText(`ID: ${name}`).last().waitFor();
});

journey('a member sees what there is of each size, and is told when it is back', async (app) => {
  const { page } = app;
  await app.control('PUT', 'remote-config', { app_negados_notif: true });
  await app.signIn('member');
  await open(app, SNEAKER);
  await page.getByText('Existencia entrega en tienda: Tlalnepantla').waitFor();
  await press(app, 'Activar notificación de la talla 25.5');
  await press(app, 'Activar notificación');
  await page.getByText('¡Alerta activada con éxito!').waitFor();
  await page.getByRole('button', { name: 'Desactivar notificación de la talla 25.5' }).waitFor();

  // Her store lacks it, so it can't be on a list for a visit there.
  await chooseSize(app, '25.5');
  await press(app, 'Agregar a lista');
  await page.getByText(/no se encuentra en tu tienda preferida/).waitFor();
  await press(app, 'Cancelar');
  await chooseSize(app, '24');
  await press(app, 'Agregar a lista');
  await page.getByRole('radio', { name: 'Pedido de Lupita' }).waitFor();
  await press(app, 'Guardar');
  await page.getByText(/agregado a tu lista “Pedido de Lupita”/).waitFor();
});

journey('what is in another store is found and bought there', async (app) => {
  const { page } = app;
  await app.signIn('member');
  await open(app, IN_ONE_STORE);
  await chooseSize(app, '24');
  await press(app, 'Agregar a bolsa');
  await page.getByText(/no contamos con disponibilidad suficiente/).waitFor();
  await page.getByRole('dialog').getByText('Ver disponibilidad en otras tiendas').click();
  await page.getByRole('heading', { name: 'Disponibilidad en tiendas' }).waitFor();
  await press(app, /^Tlalnepantla PREFERIDA/);
  await page.getByText(/no está disponible en ninguna talla similar a 24/).waitFor();
  await press(app, 'Cancelar');

  const hasIt = page.getByRole('button', { name: /(Talla \S+: [1-9] ?){3}$/ });
  await hasIt.click();
  // A second tap, while the sheet is on its way out, adds no second piece.
  await page.getByRole('button', { name: 'Agregar a bolsa de compras' }).dblclick({ delay: 40 });
  await page.getByText('Agregado a tu bolsa').waitFor();
  await page.getByRole('button', { name: 'Ver bolsa (1)' }).waitFor();
});

journey(
  'a visitor reads what a store has, and once signed in how long it takes to her',
  async (app) => {
    const { page } = app;
    await open(app, SNEAKER);
    await chooseSize(app, '24');
    await press(app, 'Ver disponibilidad en otras tiendas');
    await page.getByRole('button', { name: /^Tacubaya .*Talla 24: [1-9]/ }).waitFor();
    await press(app, 'Cerrar');
    await press(app, 'Selecciona una tienda');
    await page.getByRole('radio', { name: /^Tacubaya/ }).click();
    await page.getByText(/entrega en tienda y apartado en Tacubaya/).waitFor();
    await page.getByText(/Entrega estimada: .* en CDMX/).waitFor();

    await press(app, 'Perfil');
    await enter(app, 'cliente@corvessa.example');
    await tryPassword(app, 'cliente123');
    await page.getByText(/Entrega estimada: [\d a]+ días hábiles$/).waitFor();
  },
);

journey('a page that others covered shows its own product again', async (app) => {
  const { page } = app;
  await app.open('/lp');
  const id = (await firstCard(app).getAttribute('data-testid'))?.replace('product-', '') ?? '';
  await firstCard(app).click();
  await chooseSize(app, '24');
  await page.getByTestId('searchButton').last().click();
  await page.getByPlaceholder(/Buscar producto/).fill(SNEAKER);
  await page.locator('text=Tenis Casual Amapola >> visible=true').click();
  await page.getByTestId('product-id').getByText(SNEAKER).waitFor();
  await page.goBack();
  await page.goBack();
  await page.getByText('Talla: 24').waitFor();
  await page.getByTestId('product-id').getByText(id).waitFor();
  await press(app, 'Volver');
  await firstCard(app).waitFor();
});

journey('a reload asks for nothing of covered pages before she comes back to them', async (app) => {
  const { page } = app;
  await open(app, `tenis-casual-amapola-${SNEAKER}`);
  await page.getByTestId('product-brand').click();
  await firstCard(app).click();
  await page.getByTestId('product-id').filter({ visible: true, hasNotText: SNEAKER }).waitFor();
  const asked: string[] = [];
  page.on('request', (request) => {
    if (/products-full|search\/products\?/.test(request.url())) asked.push(request.url());
  });
  await page.reload();
  await page.getByRole('button', { name: 'Agregar a bolsa' }).waitFor();
  await page.waitForLoadState('networkidle');
  expect(asked).toEqual([expect.stringMatching(/products-full/)]);
  expect(asked[0]).not.toContain(SNEAKER);
  await page.goBack();
  await firstCard(app).waitFor();
  await page.goBack();
  await page.getByTestId('product-id').getByText(SNEAKER).waitFor();
});

journey('an item in the bag leads to its own page, whatever has taken its place', async (app) => {
  const { page } = app;
  await open(app, SNEAKER);
  await chooseSize(app, '24');
  await press(app, 'Agregar a bolsa');
  await page.getByText('Agregado a tu bolsa').waitFor();
  await press(app, 'Seguir Comprando');
  await press(app, 'Color NEGRO');
  await page.getByTestId('product-id').getByText('412343').waitFor();
  await page.getByRole('button', { name: 'Carrito' }).last().click();
  await page.getByTestId('nameCartItemTestID').click();
  await page.getByTestId('product-id').getByText(SNEAKER).waitFor();
});

journey(
  'who finds a product sold out reads so, and isn’t asked for a size that nobody has',
  async (app) => {
    const { page } = app;
    // Shoes, whose sizes are all grey, and a bag, which shows none.
    for (const product of ['414119', '435912']) {
      await open(app, product);
      await page.getByText('No disponible por el momento').waitFor();
      expect(await page.getByText('Selecciona una talla para ver disponibilidad').count()).toBe(0);
    }
  },
);
