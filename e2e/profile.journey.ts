import type { Page } from 'playwright-core';
import { journey } from './journey';

const openProfile = async (page: Page) => {
  await page.getByRole('button', { name: 'Perfil' }).click();
  await page.getByTestId('profileMenuID').waitFor();
};

journey('a member’s menu leads to what is hers, switches prices, and lets her out', async (app) => {
  const { page } = app;
  await app.control('PUT', 'remote-config', { purchase_with_balance_finavel: true });
  await app.signIn('member');
  await app.open();
  await openProfile(page);
  for (const name of [
    'Mis pedidos y apartados',
    'Direcciones de envío',
    'Credencial de soci@',
    'Finavel',
    'Mis devoluciones',
    'Multipedido',
  ]) {
    await page.getByRole('button', { name }).click();
    await page.waitForURL((url) => url.pathname !== '/Profile');
    await page.goBack();
    await page.waitForURL('/Profile');
  }
  await page.getByRole('button', { name: 'Mi Saldo' }).click();
  await page.getByText('Mi saldo: $720.90').waitFor();
  await page.getByRole('button', { name: 'NOTAS CREDITO: 219.90 pesos' }).click();
  await page.getByText('$219.9', { exact: true }).waitFor();
  await page.goBack();

  await page.getByRole('button', { name: 'Notificaciones negados' }).click();
  const byMail = page.getByRole('switch', { name: 'Notificarme por correo electrónico' });
  const byWhatsapp = page.getByRole('switch', { name: 'Notificarme por whatsapp' });
  await byWhatsapp.click();
  await page.waitForLoadState('networkidle');
  expect([await byWhatsapp.isChecked(), await byMail.isChecked()]).toEqual([true, false]);

  await page.getByRole('switch', { name: 'Modo cliente' }).click();
  await page.reload();
  await page.getByRole('switch', { name: 'Modo cliente', checked: true }).waitFor();

  // Nobody answers, and she is out all the same.
  await app.hold('POST', '/identity');
  await page.getByRole('button', { name: 'Cerrar sesión' }).click();
  await page.waitForURL('/');
  await page.getByRole('tab', { name: 'Vender' }).waitFor({ state: 'detached' });
  expect(await page.evaluate(() => localStorage.getItem('userTokens'))).toBeNull();
});

journey('a customer changes her password, and then deletes her account', async (app) => {
  // The old password is wrong at first, so the new one doesn't open the account either; and an account
  // that is gone can't be signed out.
  app.expectProblems(/400: PUT .*\/password$|400: POST .*\/identity$|401: POST .*\/signout$/);
  const { page } = app;
  await app.control('PUT', 'remote-config', {
    delete_account_option: { ios: false, android: true },
  });
  await app.signIn('customer');
  await app.open();
  await openProfile(page);
  expect(await page.getByText('COMPRAS').count()).toBe(0);
  await page.getByRole('button', { name: 'Datos personales' }).click();
  await page.getByText('Editar').click();
  await page.getByTestId('currentPassword').fill('equivocada');
  await page.getByTestId('password').fill('secreta456');
  await page.getByTestId('passwordRepeat').fill('secreta456');
  await page.getByRole('button', { name: 'Guardar' }).click();
  await page.getByText('Error al actualizar la contraseña').waitFor();
  await page.getByTestId('currentPassword').fill('cliente123');
  await page.getByRole('button', { name: 'Guardar' }).click();
  await page.getByText('Su contraseña se actualizó correctamente').waitFor();
  await page.getByRole('button', { name: 'Volver, Datos personales' }).click();

  await page.getByRole('button', { name: 'Eliminar' }).click();
  await page.getByRole('radio', { name: 'Otros' }).click();
  const goOn = page.getByRole('button', { name: 'Continuar' });
  await goOn.click();
  await page.getByText('El campo es requerido').waitFor();
  await page.getByRole('radio', { name: 'Ya tengo otra cuenta' }).click();
  await goOn.click();
  await page.getByText('Vas a eliminar esta cuenta:\ncliente@corvessa.example').waitFor();
  await page.getByRole('textbox').fill('borrar');
  await goOn.click();
  await page.getByText('La palabra debe coincidir exactamente').waitFor();
  await page.getByRole('textbox').fill('Borrar');
  await goOn.click();
  await page.getByRole('button', { name: 'Sí' }).click();
  await page.getByText('Su cuenta ha sido borrada exitosamente').waitFor();
  await page.waitForURL('/');
  expect(await page.evaluate(() => localStorage.getItem('userTokens'))).toBeNull();
});
