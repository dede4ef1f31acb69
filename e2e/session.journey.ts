import { journey } from './journey';

journey('a session that was ended elsewhere asks her to sign in again', async (app) => {
  app.expectProblems(/400: POST .*\/identity$/);
  await app.store({
    userTokens: JSON.stringify({ isLogged: true, AccessToken: '', RefreshToken: 'ended' }),
    userstate: JSON.stringify({ isSocia: true, customerData: { email: 'socia@corvessa.example' } }),
  });
  await app.open();
  const dialog = app.page.getByRole('alertdialog', { name: 'Su sesión ha expirado' });
  await dialog.getByText('Para continuar, deberá volver a iniciar la sesión.').waitFor();
  await dialog.getByRole('button', { name: 'Ok' }).click();
  await app.page.getByRole('tab', { name: 'Inicio' }).waitFor();
  expect(await app.page.getByRole('tab').count()).toBe(3);
  expect(await app.page.evaluate(() => localStorage.getItem('userstate'))).toBeNull();
});

journey(
  'whoever signs in to another account finds her own shop, also after a reload',
  async (app) => {
    // The member's place may be reported a moment after she has left.
    app.expectProblems(/401: POST .*\/v1\/locations$/);
    const { page } = app;
    await app.signIn('member');
    await app.open('/productos/412306');
    await page.getByTestId('product-id').getByText('412306').waitFor();
    // A message leads her to the sign-in, above the page that she was looking at.
    await app.control('POST', 'push', { title: 'Hola', body: 'Entra', data: { link: 'login' } });
    await page.getByRole('button', { name: 'Hola Entra' }).click();
    await page
      .getByRole('textbox', { name: 'Ingresa ID Socia o Correo electrónico' })
      .fill('cliente@corvessa.example');
    await page.getByRole('button', { name: 'Siguiente' }).click();
    await page.getByRole('textbox', { name: 'Ingresar Contraseña' }).fill('cliente123');
    await page.getByRole('button', { name: 'Siguiente' }).click();
    await page.waitForURL('/');
    await page.reload();
    await page.getByRole('tab', { name: 'Inicio', selected: true }).waitFor();
    expect(await page.getByRole('tab').count()).toBe(3);
  },
);
