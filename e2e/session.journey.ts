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
