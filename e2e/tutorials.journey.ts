import { journey } from './journey';

journey('Tutorials explain the screen below, until she has seen enough', async (app) => {
  const { page, open, signIn, store, control } = app;
  const url = '/content/media/ganancia.mp4';
  const section = (title: string, screen: string, available: boolean) => ({
    title,
    screen,
    available,
    video: [
      { title: 'Todavía no', url, available: false },
      { title: `Ver ${screen}`, url, available: true },
    ],
  });
  await control('PUT', 'remote-config', {
    app_tutorials_videos: [
      section('Oculto', 'Sales', false),
      section('¿Cómo compro?', 'Home', true),
      section('¿Cómo pago?', 'CartList', true),
    ],
  });
  await signIn('member');
  await store({ '@FIRST_OPENING_TUTORIALS': 'true' });
  await open('/');

  const button = page.getByRole('button', { name: 'Tutoriales' });
  await button.click();
  await page.getByRole('link', { name: 'Ver Home' }).waitFor();
  expect(await page.getByText(/Todavía no|Oculto/).count()).toBe(0);
  await page.getByRole('button', { name: '¿Cómo pago?' }).click();
  await page.getByRole('link', { name: 'Ver CartList' }).click();

  // A touch anywhere stops the video.
  await page.getByRole('slider', { name: 'Avance del video' }).waitFor();
  await page.getByRole('button', { name: 'Pausar' }).click({ position: { x: 40, y: 300 } });
  await page.getByRole('button', { name: 'Reproducir' }).waitFor();
  await page.getByRole('button', { name: 'Volver' }).click();

  await page.getByRole('switch', { name: 'Tutoriales' }).click();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await page.getByRole('tab', { name: 'Vender' }).click();
  await page.getByRole('button', { name: 'Mis clientes' }).waitFor();
  expect(await button.count()).toBe(0);
});
