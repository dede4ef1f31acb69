import { type Journey, journey } from './journey';

const seeProductPictures = ({ page }: Journey) =>
  page.waitForFunction(() =>
    [...document.images].some((picture) => picture.naturalWidth > 0 && picture.clientWidth > 100),
  );

const seeTabs = async ({ page }: Journey, ...names: string[]) => {
  const tabs = page.getByRole('tab');
  await tabs.nth(names.length - 1).waitFor();
  expect(await tabs.evaluateAll((all) => all.map((tab) => tab.textContent))).toEqual(names);
};

journey('a visitor opens the shop', async (app) => {
  await app.open();
  await seeProductPictures(app);
  await seeTabs(app, 'Inicio', 'Catálogos', 'Tiendas');
});

journey('a member comes back and is still signed in', async (app) => {
  // She has no bag yet.
  app.expectProblems(/404: GET .*\/carts\/mine$/);
  await app.signIn('member');
  await app.open();
  await seeProductPictures(app);
  await seeTabs(app, 'Inicio', 'Vender', 'Catálogos', 'Tiendas');
});

journey('the shop opens once its services answer again', async (app) => {
  app.expectProblems(/answer 500/);
  await app.fail({ method: 'GET', path: '/v1/*', status: 500, times: 1000 });
  await app.open();
  const again = app.page.getByRole('button', { name: 'Intentar de nuevo' });
  await again.waitFor();
  await app.control('POST', 'reset');
  await again.click();
  await seeProductPictures(app);
});

journey('without a network the app says so, and goes on once there is one', async (app) => {
  // What is under way when the network comes back may still lack a token.
  app.expectProblems(/no answer|answer 401|^console: The bag/);
  await app.signIn('member');
  // A phone has the app itself on board; only what it asks for is out of reach.
  await app.context.route('**', (route) =>
    ['document', 'script', 'font'].includes(route.request().resourceType())
      ? route.continue()
      : route.abort('internetdisconnected'),
  );
  await app.open();
  await app.page.getByText(/conexión/).waitFor();
  await seeTabs(app, 'Inicio', 'Vender', 'Catálogos', 'Tiendas');
  await app.page.getByText('Tu tienda', { exact: true }).waitFor();

  await app.context.unroute('**');
  await app.context.setOffline(true);
  await app.context.setOffline(false);
  await seeProductPictures(app);
  await app.page.getByText('Tlalnepantla', { exact: true }).waitFor();
});

for (const lost of [/finishStartUp/, /ProductsBlock/]) {
  journey(`code that was lost is made up for once she is online: ${lost.source}`, async (app) => {
    app.expectProblems(new RegExp(`${lost.source}|^console: startUp|INTERNET_DISCONNECTED`));
    // What she was asking for when the connection broke off.
    app.expectProblems(/^console: .*Network request failed/);
    await app.signIn('member');
    await app.context.route(lost, (route) => route.abort('connectionreset'), { times: 1 });
    const loss = app.page.waitForEvent('requestfailed');
    await app.open();
    await loss;
    await app.page.getByRole('tab').first().waitFor();
    const margins = app.page.waitForResponse(/earnings-margin/);
    await app.context.setOffline(true);
    await app.context.setOffline(false);
    await margins;
    await app.page.getByText('Tenis Casual Amapola').first().waitFor();
  });
}

journey('a product that could not be loaded keeps its page', async (app) => {
  app.expectProblems(/answer 503/);
  await app.fail({ method: 'GET', path: '/v1/products-full/*', status: 503, times: 1 });
  await app.open('/productos/tenis-casual-amapola-412306');
  await app.page.getByRole('button', { name: 'Intentar de nuevo' }).click();
  await app.page.getByTestId('product-id').waitFor();
});

journey('what cannot be read does not keep the shop closed', async (app) => {
  app.expectProblems(/^console: The stored cart/);
  const unreadable = '{"half a reco';
  const names = ['userTokens', 'userstate', 'cart', 'APP_INFO_CONTENT', 'userIdentifiers'];
  await app.store(Object.fromEntries(names.map((name) => [name, unreadable])));
  const configured = ['app_version', 'promotion_image', 'new_features', 'app_tutorials_videos'];
  await app.control(
    'PUT',
    'remote-config',
    Object.fromEntries(configured.map((name) => [name, unreadable])),
  );
  await app.open();
  await seeProductPictures(app);
  await seeTabs(app, 'Inicio', 'Catálogos', 'Tiendas');
});
