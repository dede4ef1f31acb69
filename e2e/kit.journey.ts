import { openGallery } from './gallery';
import { journey } from './journey';

journey('The controls answer to the keyboard and say what they are', async (app) => {
  await openGallery(app, 'kit');
  const { page } = app;
  const isChecked = (role: 'checkbox' | 'radio' | 'switch', name: string) =>
    page.getByRole(role, { name, exact: true }).isChecked();

  await page.getByRole('checkbox', { name: 'Acepto los términos y condiciones' }).focus();
  await page.keyboard.press('Space');
  expect(await isChecked('checkbox', 'Acepto los términos y condiciones')).toBe(false);

  await page.getByRole('radio', { name: 'León' }).focus();
  await page.keyboard.press('ArrowDown');
  expect(await isChecked('radio', 'León')).toBe(true);
  await page.keyboard.press('Space');
  expect(await isChecked('radio', 'Guadalajara')).toBe(true);
  expect(await isChecked('radio', 'León')).toBe(false);

  await page.getByRole('switch', { name: 'Tutoriales' }).focus();
  await page.keyboard.press('Space');
  expect(await isChecked('switch', 'Tutoriales')).toBe(false);

  await page.getByRole('textbox', { name: 'Ingresar Contraseña' }).waitFor();
  expect(await page.locator('[aria-label*="secreta"]').count()).toBe(0);
});

journey('A dialog keeps the keyboard inside and closes on Escape', async (app) => {
  await openGallery(app, 'kit');
  const { page } = app;
  await page.getByRole('button', { name: 'Abrir aviso' }).click();
  const dialog = page.getByRole('dialog', { name: 'Aviso' });
  await dialog.waitFor();
  await dialog.getByRole('button').first().click({ trial: true });
  for (let step = 0; step < 3; step++) await page.keyboard.press('Tab');
  expect(await dialog.locator(':focus').count()).toBe(1);
  await page.keyboard.press('Escape');
  await dialog.waitFor({ state: 'detached' });
});
