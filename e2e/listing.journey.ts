import type { Locator } from 'playwright-core';
import { type Journey, journey } from './journey';

/** The listing's own cards, not those of the home screen below it. */
const cards = ({ page }: Journey) => page.locator('[data-testid^="product-"]:visible');

const seePrice = async (card: Locator) =>
  Number((await card.getAttribute('aria-label'))?.match(/\((\d+)\) pesos/)?.[1]);

/** Has no bag yet, which the app asks about. */
const signIn = async (app: Journey, kind: 'member' | 'customer') => {
  app.expectProblems(/404: GET .*\/carts\/mine$/);
  await app.signIn(kind);
};

journey('a visitor follows home to hundreds of products and narrows them down', async (app) => {
  const { page } = app;
  await app.open();
  await page.getByRole('link', { name: 'Ropa' }).click();
  await page.getByText('270 Productos').waitFor();

  await page.getByRole('button', { name: /^Ordenar por/ }).click();
  await page.getByRole('radio', { name: 'Precio (bajo a alto)' }).click();
  await page.getByRole('button', { name: 'Guardar' }).click();
  await page.getByRole('button', { name: 'Ordenar por: Precio (bajo a alto)' }).waitFor();
  while ((await cards(app).count()) < 200) {
    await cards(app).last().scrollIntoViewIfNeeded();
    await page.waitForTimeout(50);
  }
  expect(await seePrice(cards(app).last())).toBeGreaterThan(
    3 * (await seePrice(cards(app).first())),
  );

  await cards(app).last().press('Enter');
  await page.waitForURL(/\/productos\//);
  await page.goBack();
  // She is where she was, far down.
  await page.getByRole('button', { name: 'Volver arriba' }).click();
  await page.getByRole('button', { name: 'Filtrar(1)' }).click();
  await page.getByRole('button', { name: 'Marca' }).click();
  await page.getByRole('checkbox', { name: 'NORVIA' }).click();
  await page.getByRole('button', { name: 'Aplicar 2 filtros' }).click();
  await page.getByRole('button', { name: 'Quitar filtro NORVIA' }).waitFor();
  await cards(app).filter({ hasText: 'Norvia' }).first().waitFor();
  expect(await cards(app).filter({ hasNotText: 'Norvia' }).count()).toBe(0);
  await page.reload();
  await page.getByRole('button', { name: 'Quitar filtro NORVIA' }).waitFor();
  await page.getByRole('button', { name: 'Ordenar por: Precio (bajo a alto)' }).waitFor();

  await page.getByRole('button', { name: /Tienda preferida/ }).click();
  await page.getByRole('radio', { name: /^Tacubaya/ }).click();
  await page.getByRole('button', { name: 'Tienda preferida Tacubaya' }).waitFor();
  await page.getByRole('button', { name: 'Quitar filtro ROPA' }).click();
  await page.getByRole('button', { name: 'Filtrar(1)' }).waitFor();
});

journey('on a tablet the listing goes on as well', async (app) => {
  const { page } = app;
  await page.setViewportSize({ width: 820, height: 1180 });
  await app.open('/lp');
  await cards(app).nth(20).waitFor();
});

journey('a page of the shop that could not be had is asked for again', async (app) => {
  const { page } = app;
  app.expectProblems(/500: GET .*\/api-composer\/lp/);
  await app.open();
  await app.fail({ method: 'GET', path: '/v1/api-composer/lp', status: 500 });
  await page.getByRole('button', { name: 'Outlet de productos' }).click();
  await page.getByRole('heading', { name: 'No pudimos cargar los productos' }).waitFor();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await page.getByRole('heading', { name: 'Piezas únicas' }).waitFor();
});

journey(
  'after a page of what is sold out, a next one that fails is asked for again',
  async (app) => {
    const { page } = app;
    app.expectProblems(/503/);
    let hasFailed = false;
    await page.route('**/search/products?*', async (route) => {
      if (hasFailed) return route.continue();
      hasFailed = !route.request().url().includes('from=0');
      if (hasFailed) return route.fulfill({ status: 503, json: {} });
      const response = await route.fetch();
      const soldOut = (name: string, value: unknown) => (name === 'inventory' ? false : value);
      return route.fulfill({ response, json: JSON.parse(await response.text(), soldOut) });
    });
    await app.open();
    await page.getByRole('link', { name: 'Ropa' }).click();
    await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
    await cards(app).first().waitFor();
  },
);

journey('a page of the shop stays as she has changed it, though its reload fails', async (app) => {
  const { page } = app;
  app.expectProblems(/500: GET .*\/api-composer\/lp/);
  await app.open('/lp/tenis');
  await page.getByRole('button', { name: 'Quitar filtro TENIS' }).click();
  await page.getByText('735 Productos').waitFor();
  await app.fail({ method: 'GET', path: '/v1/api-composer/lp', status: 500 });
  await page.reload();
  await page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await page.getByText('735 Productos').waitFor();
});

/** The first product of the campaign days, as its card says it. */
const seeCampaignCard = async (app: Journey) => {
  await app.open('/lp/velmora+days');
  const card = cards(app).first();
  await card.waitFor();
  return (await card.innerText()).replace(/\s+/g, ' ');
};

/** Whether the page of a product in a package that members get names the others in it. */
const isPackageOffered = async ({ open, page }: Journey) => {
  await open('/productos/420409');
  await page.getByRole('heading', { name: 'También podrían gustarte' }).waitFor();
  await page.waitForLoadState('networkidle');
  return page.getByRole('heading', { name: 'Súper Paquete' }).isVisible();
};

for (const kind of ['visitor', 'customer'] as const) {
  journey(`a ${kind} gets the campaign at the public price`, async (app) => {
    if (kind === 'customer') await signIn(app, kind);
    expect(await seeCampaignCard(app)).toBe(
      '-42% Tirelle - Dama Tenis Casual Cobre ID 412454 $979 $569',
    );
    expect(await isPackageOffered(app)).toBe(false);
  });
}

/** Whether the page of a product in that promotion speaks of it. */
const isSecondPieceOffered = async ({ open, page }: Journey) => {
  await open('/productos/414341');
  await page.getByText(/^Precio (soci@:|cliente desde)/).waitFor();
  // The cards of others like it name the promotion as well, once they are there.
  return page.locator(':text("unidad"):not([data-testid^="product-"] *)').isVisible();
};

journey('a member sees what she pays, and her clients what she asks', async (app) => {
  await signIn(app, 'member');
  expect(await seeCampaignCard(app)).toBe(
    '-25% Tirelle - Dama Tenis Casual Cobre ID 412454 $759 $569',
  );
  expect(await isSecondPieceOffered(app)).toBe(true);
  expect(await isPackageOffered(app)).toBe(true);
  await app.page.evaluate(() => {
    const state = JSON.parse(localStorage.getItem('userstate') ?? '{}');
    localStorage.setItem('userstate', JSON.stringify({ ...state, clientMode: true }));
  });
  expect(await seeCampaignCard(app)).toBe('Tirelle - Dama Tenis Casual Cobre ID 412454 $740');
  expect(await isSecondPieceOffered(app)).toBe(false);
  expect(await isPackageOffered(app)).toBe(false);
});
