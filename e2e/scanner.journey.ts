import { type Journey, journey } from './journey';

/** The browser's camera looks at a label of this product. */
const SCANNED = '**/productos/tenis-casual-amapola-412306';

const openScanner = async ({ page, open }: Journey) => {
  await open('/');
  await page.getByRole('button', { name: 'Escanear producto' }).first().click();
};

journey('A scanned label opens its product, once she has said where she is', async (app) => {
  const { page, context, open } = app;
  await context.grantPermissions(['camera', 'geolocation']);
  await openScanner(app);
  const stores = page.getByRole('dialog', { name: 'Selecciona una tienda' });
  await stores.getByText('41 tiendas').waitFor();
  await stores.getByRole('button', { name: 'Cerrar' }).click();
  // What was found waits for her.
  await page.getByRole('button', { name: 'Selecciona una tienda para ver el producto' }).click();
  await stores.getByRole('radio', { name: /^Campeche/ }).click();
  await page.waitForURL(SCANNED);

  // From now on the way is short, whatever product lies below.
  await open('/productos/botin-mezquite-421001');
  await page.getByRole('tab', { name: 'Tiendas' }).click();
  await page.getByRole('button', { name: 'Escanear producto' }).last().click();
  await page.waitForURL(SCANNED);
  await page.goBack();
  await page.getByText('Enfoca el código de barras del producto').waitFor();
  await page.waitForURL(SCANNED);
  await page.getByTestId('product-id').filter({ hasText: 'ID 412306' }).waitFor();
});

journey('A label that nobody knows can be typed, or scanned again', async (app) => {
  const { page, context, signIn, fail, expectProblems } = app;
  expectProblems(/\/v1\/search\/products|ERR_INTERNET_DISCONNECTED/);
  await context.grantPermissions(['camera', 'geolocation']);
  await signIn('member');
  await fail({ method: 'POST', path: '/v1/search/products', status: 500 });
  await openScanner(app);
  await page.getByText('No pudimos buscar el producto').waitFor();
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Inténtalo de nuevo' }).click();
  await page.getByText('Parece que no tienes internet').waitFor();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'O escribe el código', exact: true }).click();
  const typed = page.getByRole('textbox', { name: 'Código de barras' });
  await page.getByRole('button', { name: 'Buscar producto' }).click();
  await typed.fill('7 500412 306453');
  await typed.press('Enter');
  await page.waitForURL(SCANNED);
});

journey('Without a camera she types the number at once', async (app) => {
  const { page, context } = app;
  await context.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () =>
      Promise.reject(new DOMException('She said no', 'NotAllowedError'));
  });
  await openScanner(app);
  await page.getByRole('textbox', { name: 'Código de barras' }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByText('No tenemos permiso para usar tu cámara').waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await page.getByText('Compra por categoría').waitFor();
});
