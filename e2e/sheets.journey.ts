import { openGallery } from './gallery';
import { type Journey, journey } from './journey';

const pull = async ({ page, context }: Journey, from: number, to: number) => {
  // A finger finds the sheet where it rests.
  await page.waitForFunction(() => document.getAnimations().length === 0);
  const touch = await context.newCDPSession(page);
  const at = (y: number) => [{ x: 200, y }];
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(from) });
  for (const share of [0.25, 0.5, 0.75, 1]) {
    const touchPoints = at(from + (to - from) * share);
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};

journey(
  'A sheet closes by key, by finger and by its cross, and gives the focus back',
  async (app) => {
    await openGallery(app, 'sheets');
    const { page } = app;
    const opener = page.getByRole('button', { name: 'Eliminar producto' });
    const sheet = page.getByRole('dialog', { name: 'Eliminar producto' });
    const isBackAtOpener = () => opener.evaluate((button) => button === document.activeElement);
    const ways = [
      () => page.keyboard.press('Escape'),
      () => page.getByRole('button', { name: 'Cerrar' }).click(),
      () => pull(app, 700, 830),
    ];
    for (const close of ways) {
      await opener.click();
      await sheet.getByText('¿Eliminar este producto?').waitFor();
      await page.mouse.click(200, 100);
      expect(await sheet.count()).toBe(1);
      await close();
      await sheet.waitFor({ state: 'detached' });
      expect(await isBackAtOpener()).toBe(true);
    }
  },
);

journey('A list in a sheet scrolls under the finger instead of closing it', async (app) => {
  await openGallery(app, 'sheets');
  const { page } = app;
  await page.getByRole('button', { name: 'Tallas' }).click();
  const size = page.getByText('Talla 35', { exact: true });
  await pull(app, 700, 200);
  await pull(app, 700, 200);
  await pull(app, 300, 350);
  await size.waitFor();
  expect(await page.getByRole('dialog', { name: 'Tallas' }).count()).toBe(1);
});

journey('What a sheet tells goes on showing after it has closed', async (app) => {
  await openGallery(app, 'sheets');
  const { page } = app;
  await page.getByRole('button', { name: 'Nueva lista' }).click();
  await page.keyboard.type('Regalos');
  expect(await page.getByPlaceholder('Nombre de la lista').inputValue()).toBe('Regalos');
  await page.getByRole('button', { name: 'Crear lista' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByText('Tu lista está lista').waitFor();
});
