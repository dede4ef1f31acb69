import { journey } from './journey';
import { enter, press, tryPassword } from './signInSteps';

journey('a session that was ended elsewhere asks her to sign in again', async (app) => {
  app.expectProblems(/400: POST .*\/identity$/);
  await app.store({
    userTokens: JSON.stringify({ isLogged: true, AccessToken: '', RefreshToken: 'ended' }),
    userstate: JSON.stringify({ isSocia: true, customerData: { email: 'socia@corvessa.example' } }),
  });
  await app.open('/cart/BIENVENIDA10');
  const dialog = app.page.getByRole('alertdialog', { name: 'Su sesión ha expirado' });
  await dialog.getByText('Para continuar, deberá volver a iniciar la sesión.').waitFor();
  await dialog.getByRole('button', { name: 'Ok' }).click();
  await app.page.getByText('Ingresar a mi cuenta').waitFor();
  await press(app, 'Volver');
  // The coupon that brought her back is still there.
  await app.page.getByText(/Guardamos tu cupón BIENVENIDA10/).waitFor();
  await press(app, 'Empezar a comprar');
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
    await enter(app, 'cliente@corvessa.example');
    await tryPassword(app, 'cliente123');
    await page.waitForURL('/');
    await page.reload();
    await page.getByRole('tab', { name: 'Inicio', selected: true }).waitFor();
    expect(await page.getByRole('tab').count()).toBe(3);
  },
);

journey('every tab shows the shop of whoever is signed in now, and of nobody else', async (app) => {
  const { page, context } = app;
  await app.signIn('member');
  await app.open('/Profile');
  const other = await context.newPage();
  await other.goto('/Profile');
  for (const tab of [page, other]) await tab.getByText('Hola, Guadalupe').waitFor();

  await page.getByTestId('btnLogout').click();
  await other.waitForURL('/login');
  expect(await other.getByText('Hola, Guadalupe').count()).toBe(0);

  await app.open('/login');
  await enter(app, 'cliente@corvessa.example');
  await tryPassword(app, 'cliente123');
  await page.waitForURL('/');
  await other.getByRole('button', { name: 'Perfil' }).click();
  await other.getByText('Hola, Mariana').waitFor();

  // A renewed token is still hers: what she has open stays.
  await other.evaluate(() => Object.assign(window, { isSamePage: true }));
  await page.evaluate(() => {
    const kept = JSON.parse(localStorage.getItem('userTokens') ?? '');
    localStorage.setItem('userTokens', JSON.stringify({ ...kept, AccessToken: 'renewed' }));
  });
  await other.waitForTimeout(500);
  expect(await other.evaluate(() => 'isSamePage' in window)).toBe(true);
});

journey(
  'a coupon that waits for a filled bag is kept from whoever signs in meanwhile',
  async (app) => {
    const { page } = app;
    const coupon = page.getByText(/Guardamos tu cupón BIENVENIDA10/);
    const handOver = async (email: string, password: string) => {
      await app.open('/Profile');
      await page.getByTestId('btnLogout').click();
      await page.getByRole('button', { name: 'Perfil' }).click();
      await enter(app, email);
      await tryPassword(app, password);
      await page.waitForURL('/');
      await app.open('/cart');
      await page.getByText('Tu bolsa de compras está vacía').waitFor();
    };
    await app.open('/cart/BIENVENIDA10');
    await coupon.waitFor();
    await app.signIn('member');
    await app.open('/cart');
    await coupon.waitFor();
    await handOver('cliente@corvessa.example', 'cliente123');
    await page.waitForTimeout(500);
    expect(await coupon.count()).toBe(0);
    await handOver('socia@corvessa.example', 'socia123');
    await coupon.waitFor();
  },
);
