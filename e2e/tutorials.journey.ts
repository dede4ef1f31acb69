import { isDeepStrictEqual } from 'node:util';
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

journey(
  'On small phones the way to the tutorials lies on no button at the end of a page',
  async (app) => {
    const { page, open, signIn, control } = app;
    await control('PUT', 'remote-config', {
      app_tutorials_videos: [{ title: 'Comprar', screen: 'Home', available: true, video: [] }],
    });
    await page.setViewportSize({ width: 320, height: 568 });
    const gapBeside = async (address: string, name: string) => {
      await open(address);
      const button = page.getByRole('button', { name });
      const measureAtEnd = async () => {
        await button.evaluate((one) => {
          for (let part = one.parentElement; part; part = part.parentElement) {
            part.scrollTop = part.scrollHeight;
          }
        });
        await page.waitForTimeout(300);
        const tutorials = page.getByRole('button', { name: 'Tutoriales' });
        return [await button.boundingBox(), await tutorials.boundingBox()];
      };
      // A page that has just opened brings its form into sight by itself, and what floats follows.
      let before = await measureAtEnd();
      let places = await measureAtEnd();
      while (!isDeepStrictEqual(places, before)) {
        before = places;
        places = await measureAtEnd();
      }
      const [place, floating] = places;
      if (!place || !floating) throw new Error('One of them is missing');
      return Math.max(place.y - floating.y - floating.height, floating.y - place.y - place.height);
    };
    expect(await gapBeside('/login', 'Crea tu cuenta')).toBeGreaterThanOrEqual(0);
    await signIn('member');
    expect(await gapBeside('/Profile/PersonalData', 'Continuar')).toBeGreaterThanOrEqual(0);
  },
);

journey('The tour waits until a customer without a store has chosen one', async (app) => {
  const { page, context } = app;
  const video = { title: '¿Cómo compro?', url: '/content/media/ganancia.mp4', available: true };
  await app.control('PUT', 'remote-config', {
    app_tutorials_videos: [{ title: 'Comprar', screen: 'Home', available: true, video: [video] }],
  });
  await app.signIn('customer');
  await context.addInitScript(() => {
    const user = localStorage.getItem('userstate') ?? '';
    localStorage.setItem('userstate', user.replace('"selectedStore":5,', ''));
  });
  await app.open();
  const list = page.getByRole('dialog', { name: '¿Qué tienda vas a visitar?' });
  await list.getByText('41 tiendas').waitFor();
  await page.waitForTimeout(2500);
  const tour = page.getByRole('dialog', { name: 'Recorrido' });
  expect(await tour.count()).toBe(0);
  await list.getByRole('radio', { name: /^Ecatepec/ }).click();
  await tour.getByRole('button', { name: 'Terminar' }).click();
  await tour.waitFor({ state: 'detached' });
});
