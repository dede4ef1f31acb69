import { openGallery } from './gallery';
import { journey } from './journey';

journey('She finds the nearest store, looks at it on the map and makes it hers', async (app) => {
  await openGallery(app, 'stores');
  const { page } = app;
  await page.getByRole('button', { name: 'Tienda preferida Seleccionar una tienda' }).click();
  const list = page.getByRole('dialog', { name: '¿Qué tienda vas a visitar?' });
  await list.getByRole('radio', { name: 'Tacubaya 6.6 km lejos de ti' }).waitFor();
  expect(await list.getByText('PREFERIDA').count()).toBe(0);

  await list.getByRole('button', { name: 'Información de la tienda Tacubaya' }).click();
  const store = page.getByRole('dialog', { name: 'Tienda Tacubaya' });
  await store.getByText('Dirección').waitFor();
  await page.waitForFunction(() =>
    [...document.images].some(({ src, naturalWidth }) => /map-tiles/.test(src) && naturalWidth > 0),
  );
  const map = store.getByRole('img', { name: 'Mapa de la tienda Tacubaya' });
  const fromMiddle = await map.evaluate((element) => {
    const { top, height } = element.getBoundingClientRect();
    const pin = element.parentElement?.querySelector('svg')?.getBoundingClientRect();
    return pin && pin.bottom - (top + height / 2);
  });
  expect(fromMiddle).toBeCloseTo(0);
  await store.getByRole('button', { name: 'Cerrar' }).click();
  await list.getByRole('button', { name: 'Información de la tienda Tacubaya' }).click();
  await store.getByRole('button', { name: 'Seleccione esta tienda' }).click();

  await page.getByRole('button', { name: 'Tienda preferida Tacubaya' }).click();
  const mine = list.getByRole('radio').first();
  expect(await mine.textContent()).toContain('TacubayaPREFERIDA');
  expect(await mine.isChecked()).toBe(true);
});

journey('A picker with a purpose of its own leaves the preferred store alone', async (app) => {
  await app.context.clearPermissions();
  await openGallery(app, 'stores');
  const { page } = app;
  await page.getByRole('button', { name: 'Tienda de la lista' }).click();
  const refusal = page.getByRole('alertdialog', { name: 'Permiso denegado' });
  await refusal.getByRole('button', { name: 'Cancel' }).click();
  const list = page.getByRole('dialog', { name: 'Selecciona una tienda' });
  await list.getByRole('radio', { name: /^Campeche/ }).click();
  await page.getByText('Elegida: Campeche').waitFor();
  await page.getByRole('button', { name: 'Tienda preferida Seleccionar una tienda' }).waitFor();
});

journey('The picker opens by itself when the app needs a store, and once only', async (app) => {
  await openGallery(app, 'stores');
  const { page } = app;
  await page.getByRole('button', { name: 'Pedir una tienda' }).click();
  const list = page.getByRole('dialog', { name: '¿Qué tienda vas a visitar?' });
  await list.getByText('41 tiendas').waitFor();
  await page.keyboard.press('Escape');
  await list.waitFor({ state: 'detached' });
});
