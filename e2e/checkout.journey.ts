import { findPlace } from './addressSteps';
import {
  chooseDelivery,
  fillBag,
  findProvider,
  openCheckout,
  payOnWeb,
  seeTotal,
} from './checkoutSteps';
import { journey } from './journey';
import { press, readCode } from './signInSteps';

/** 749 pesos for members. */
const SNEAKER = '41230645';
/** The online store doesn't have it. */
const ONLY_IN_A_STORE = '41252845';

journey('An order to her door is refused by one card, and paid with the next', async (app) => {
  const { page, signIn } = app;
  await signIn('member');
  await openCheckout(app, { [SNEAKER]: 1 });
  await seeTotal(app, '$828');
  const promise = await page
    .getByText(/^Entrega estimada/)
    .first()
    .innerText();
  // She only looks at another address.
  await page.getByText('Editar', { exact: true }).last().click();
  await press(app, 'Cerrar');
  await page.getByRole('radio', { name: /Donceles/, checked: true }).waitFor();
  await press(app, 'Continuar con esta dirección');
  await press(app, 'Continuar con la revisión del pedido');
  await press(app, 'Pagar');
  await payOnWeb(app, /0002/);

  // The same order waits for another card. She closes the page before it leads her back.
  await page.getByText(/Tu pago no se realizó/).waitFor();
  await press(app, 'Pagar');
  await page.route('**/payment-result*', () => {});
  const payment = page.waitForResponse(
    (answer) => answer.url().includes('/payment-pages/') && answer.request().method() === 'POST',
  );
  await payOnWeb(app, /4242/);
  await payment;
  await press(app, 'Salir del pago');
  await press(app, 'Salir');
  await page.getByText('Tu pedido ha sido confirmado con éxito').waitFor();
  await page.getByText(promise.replace('Entrega estimada: ', ''), { exact: true }).waitFor();
  await page.getByRole('link', { name: 'Mis pedidos' }).click();
  await page.getByRole('button', { name: 'Ver detalle' }).first().click();
  await page.getByText(/^Hemos recibido el pago de tu pedido/).waitFor();
});

journey('Balance, credit and a card share what she collects in a store', async (app) => {
  const { page, control, signIn } = app;
  await control('PUT', 'remote-config', { purchase_with_balance_finavel: true });
  await signIn('member');
  await openCheckout(app, { [SNEAKER]: 3 });
  await chooseDelivery(app, /Entrega en Tienda/);
  await press(app, 'Siguiente');
  await press(app, 'Consultar saldo y crédito');
  await page.getByRole('checkbox', { name: 'Usar mi saldo' }).click();
  await seeTotal(app, '$1,526.1');
  // She keeps her vales for another time.
  await page.getByRole('button', { name: /^Editar Vales/ }).click();
  await press(app, 'Limpiar selección');
  await press(app, 'Aplicar a mi compra');
  await seeTotal(app, '$1,676.6');

  await page.getByRole('checkbox', { name: /^Usar mi crédito.*Disponible: \$/ }).click();
  const check = page.getByRole('dialog', { name: 'Verificación con teléfono celular' });
  await check.getByText('******0001').waitFor();
  await check.getByRole('textbox').fill(await readCode(app));
  await check.getByRole('button', { name: 'Continuar' }).click();
  // Without an amount her credit would pay nothing: she is asked for one.
  await page.getByRole('dialog', { name: 'Credito' }).getByRole('textbox').fill('1000');
  await press(app, 'Aplicar a mi compra');
  await press(app, 'Aplicar');
  await seeTotal(app, '$676.6');

  await press(app, 'Continuar con la revisión del pedido');
  await press(app, 'Pagar');
  await findProvider(app);
  // The app starts anew, and knows of the store only what the order says.
  await page.reload();
  await press(app, 'No he pagado');
  await payOnWeb(app, /OXXO/);
  await page.getByText('Tu pedido ha sido registrado con éxito').waitFor();
  await page.getByText(/ No\.\d+, Col\. .*, CP\. \d{5}$/).waitFor();
  await press(app, 'Ver cómo pagar');
  const state = await page.getByRole('heading', { name: 'Estado del pedido' }).elementHandle();
  await page.waitForFunction((above) => Number(above?.getBoundingClientRect().y) < 0, state);
  await page.getByRole('button', { name: 'Ver referencia de pago' }).waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Entregas en tienda', selected: true }).waitFor();
});

journey('A pickup point takes an order whose answer is lost on the way', async (app) => {
  const { page, signIn, fail, expectProblems } = app;
  await signIn('customer');
  await openCheckout(app, { [SNEAKER]: 1 });
  await chooseDelivery(app, /Punto de Entrega/);
  const map = page.frameLocator('iframe');
  await map.locator('label').first().click();
  const countPages = () => page.evaluate(() => history.length);
  const pages = await countPages();
  expectProblems(/500: GET .*\/budget\//);
  await fail({ method: 'GET', path: '/v1/estimates/shipping/pickit/budget/*', status: 500 });
  await map.getByRole('button', { name: 'Elegir este punto' }).click();
  await page.getByRole('heading', { name: 'Punto de Entrega seleccionado' }).waitFor();
  // With one entry more, "back" would need two presses.
  expect(await countPages()).toBe(pages);
  await press(app, 'Continuar con esta dirección');
  await press(app, 'Continuar con la revisión del pedido');
  expectProblems(/no answer .*\/v1\/orders/);
  await fail({ method: 'POST', path: '/v1/orders/', lost: true });
  await press(app, 'Pagar');
  await payOnWeb(app, /OXXO/);
  await page.getByText('Tu pedido ha sido registrado con éxito').waitFor();
  // Who pays in cash wants to know as well how long it will take.
  await page.getByText('Su pedido llegará en los próximos').waitFor();
});

journey('A member has an order sent to a new client, and pays it in the store', async (app) => {
  const { page, control, signIn } = app;
  await control('PUT', 'remote-config', {
    ship_order_customer_house_feature: true,
    payment_in_store: true,
  });
  await signIn('member');
  await openCheckout(app, { [SNEAKER]: 1 });
  await chooseDelivery(app, /de mi cliente/);
  await page.getByText('Añadir una nueva dirección').click();
  const sheet = page.getByRole('dialog', { name: 'Añadir nueva dirección' });
  await sheet.getByLabel(/Nombre de mi cliente/).fill('Teresa');
  await sheet.getByLabel(/Apellido/).fill('Luna');
  await sheet.getByTestId('telephoneTestID').fill('5512349876');
  await findPlace(sheet, '06000');
  await sheet.getByLabel(/Calle/).fill('Madero');
  await sheet.getByLabel(/Número exterior/).fill('7');
  await sheet.getByRole('button', { name: 'Guardar nueva dirección' }).click();
  await page.getByRole('radio', { name: /Teresa Luna/ }).click();
  await press(app, 'Continuar con esta dirección');
  await page.getByText(/Entrega a domicilio.*\s+Teresa Luna\s+Madero No\.7/).waitFor();

  await page.getByRole('radio', { name: /Pagar en tienda Corvessa/ }).click();
  await press(app, 'Continuar con la revisión del pedido');
  await press(app, 'Confirmar pedido');
  await page.getByText(/Una vez realizado tu pago/).waitFor();
});

journey('A member adds her own address, and sends a client what can be sent', async (app) => {
  const { page, control, signIn } = app;
  await control('PUT', 'remote-config', { ship_order_customer_house_feature: true });
  await signIn('sintienda@corvessa.example');
  await openCheckout(app, { [SNEAKER]: 1, [ONLY_IN_A_STORE]: 1 });
  await chooseDelivery(app, /de mi cliente/);
  await press(app, 'Añadir mi dirección');
  const form = page.getByRole('dialog', { name: 'Añadir nueva dirección' });
  await findPlace(form, '06000');
  await form.getByLabel(/Calle/).fill('Madero');
  await form.getByLabel(/Número exterior/).fill('7');
  await form.getByTestId('telephoneTestID').fill('5512349876');
  await form.getByLabel(/Referencia/).fill('Puerta azul');
  await form.getByRole('button', { name: 'Continuar' }).click();

  await page.getByText('1 producto no disponible').first().waitFor();
  // Which of her clients it is for only she knows.
  expect(
    await page.getByTestId('select-radio').and(page.locator('[aria-checked=true]')).count(),
  ).toBe(0);
  await page.getByTestId('select-radio').first().click();
  await press(app, 'Continuar con esta dirección');
  await page.getByText('Similares a').waitFor();
  await press(app, 'Eliminar este artículo de mi carrito');
  await seeTotal(app, '$828');
  await press(app, 'Continuar con esta dirección');
  await press(app, 'Editar Tipo de envío');
});

journey('Who keeps her place to herself still finds the stores', async (app) => {
  const { page, context, signIn } = app;
  await signIn('customer');
  await openCheckout(app, { [SNEAKER]: 1 });
  await press(app, 'Volver');
  await page.waitForLoadState('networkidle');
  await context.clearPermissions();
  await press(app, 'Pagar | Apartar');
  await press(app, 'Habilitar');
  await press(app, 'Entendido');
  await chooseDelivery(app, /Entrega en Tienda/);
  const stores = page.getByRole('radiogroup', { name: 'Tienda', exact: true });
  await stores.getByRole('radio', { name: /^1\. Tienda Tlalnepantla/, checked: true }).waitFor();
  expect(await stores.getByText(/lejos de ti/).count()).toBe(0);

  // She has been told, so no other screen says it again.
  await press(app, 'Volver');
  await page.getByText('Bolsa de compras').waitFor();
  await page.getByRole('button', { name: /^Volver/ }).click();
  await page.getByRole('button', { name: /^Tienda preferida/ }).click();
  await page.getByRole('radio', { name: /PREFERIDA/ }).waitFor();
  expect(await page.getByRole('alertdialog').count()).toBe(0);
});

journey('No far store is chosen for her, wherever she is', async (app) => {
  const { page, context, signIn } = app;
  await context.addInitScript(() => {
    const { geolocation } = navigator;
    const find = geolocation.getCurrentPosition.bind(geolocation);
    geolocation.getCurrentPosition = (...request) => void setTimeout(find, 7000, ...request);
  });
  await signIn('customer');
  await openCheckout(app, { [ONLY_IN_A_STORE]: 1 });
  await chooseDelivery(app, /Entrega en Tienda/);
  const stores = page.getByRole('radiogroup', { name: 'Tienda', exact: true });
  await stores.getByRole('radio', { name: /^1\. Tienda/, checked: false }).waitFor();
  expect(await page.getByRole('button', { name: 'Siguiente' }).isDisabled()).toBe(true);
  await stores
    .getByRole('radio', { name: /km lejos de ti/, checked: false })
    .first()
    .click();
  await press(app, 'Siguiente');
  await page.getByText(/Recoger en Tienda/).waitFor();
});

journey('A store stays chosen in another city only if she has gone on with it', async (app) => {
  const { page, context, signIn } = app;
  const collect = async (name: RegExp) => {
    await app.open('/cart');
    await press(app, 'Pagar | Apartar');
    await chooseDelivery(app, /Entrega en Tienda/);
    await page.getByRole('radio', { name, checked: true }).waitFor();
  };
  await signIn('customer');
  await fillBag(app, { [SNEAKER]: 1 });
  await collect(/Tienda Centro Histórico/);
  await context.setGeolocation({ latitude: 25.6714, longitude: -100.309 });
  await collect(/Tienda Monterrey Centro/);
  await press(app, 'Siguiente');
  await page.getByText(/Recoger en Tienda/).waitFor();
  await context.setGeolocation({ latitude: 19.4326, longitude: -99.1332 });
  await collect(/Tienda Monterrey Centro/);
  await page.getByText(/^La tienda Monterrey Centro está a \d/).waitFor();
});

journey('A layaway takes its deposit by card, and the next order starts afresh', async (app) => {
  const { page, signIn, control, hold } = app;
  await control('PUT', 'remote-config', {
    payment_gateway_config: {
      default_payment_gateway: 'stripe',
      range_strategy_payment_gateway: 'stripe',
      apply_ranges_strategy: false,
      ranges: [],
    },
  });
  await signIn('customer');
  await openCheckout(app, { [SNEAKER]: 2 });
  await chooseDelivery(app, /Entrega en Tienda/);
  await press(app, 'Siguiente');
  await page.getByRole('radio', { name: /Apartar/ }).click();
  await press(app, 'Continuar con la revisión del pedido');
  await press(app, 'Pagar');
  await press(app, 'Pagar con tarjeta');
  await payOnWeb(app, /4242/);
  const confirmation = page.getByText('Tu pedido ha sido registrado con éxito');
  await confirmation.waitFor();

  // A message leads to the bag, and the order that is over doesn't wait below it.
  await control('POST', 'push', { title: 'Tu cupón', data: { link: 'cart' } });
  await press(app, 'Tu cupón');
  await page.getByText('Tu bolsa de compras está vacía').waitFor();
  await confirmation.waitFor({ state: 'detached' });
  await openCheckout(app, { [SNEAKER]: 1 });
  await page.getByRole('radio', { name: /Entrega a domicilio/, checked: true }).waitFor();

  // “Back” waits with the page. Who leaves while the stock is looked up has ordered nothing.
  await press(app, 'Continuar con esta dirección');
  await press(app, 'Continuar con la revisión del pedido');
  const tellStock = await hold('GET', '/v1/inventories');
  await press(app, 'Pagar');
  await page.getByRole('button', { name: 'Editar Medio de pago', disabled: true }).waitFor();
  await page.goBack();
  await press(app, 'Volver');
  await page.getByText('Bolsa de compras (1)').waitFor();
  await tellStock();
});

journey('A friend’s coupon waits for a filled bag, and a typed one counts', async (app) => {
  const { page, signIn, hold, control } = app;
  await signIn('member');
  await app.open('/cart/BIENVENIDA10');
  await page.getByText(/Guardamos tu cupón BIENVENIDA10/).waitFor();
  await fillBag(app, { [SNEAKER]: 1 });
  await app.open('/cart');
  await page.getByText('Total: $674.1').waitFor();
  await press(app, 'Quitar cupón BIENVENIDA10');
  await page.getByText('Total: $749').waitFor();
  // Who taps the link again wants it back.
  await control('POST', 'push', { title: 'Tu cupón', data: { link: 'cart/BIENVENIDA10' } });
  await press(app, 'Tu cupón');
  await page.getByText('Total: $674.1').waitFor();
  await press(app, 'Quitar cupón BIENVENIDA10');
  await page.getByText('Total: $749').waitFor();

  app.expectProblems(/404: PUT .*BIENVENIDO10$/);
  await press(app, 'Agregar cupón de descuento');
  const field = page.getByPlaceholder('Inserta tu código');
  await field.fill('BIENVENIDO10');
  await press(app, 'Pagar | Apartar');
  await page.getByText('Cupón invalido!').waitFor();
  await field.fill('BIENVENIDA10');
  await press(app, 'Pagar | Apartar');
  await seeTotal(app, '$753.1');

  // What she sees of her bag may be old: that shows.
  const update = await hold('GET', '/v1/carts/*');
  await page.goBack();
  await page.getByText('Actualizando tu bolsa…').waitFor();
  await update();

  await control('POST', 'push', { title: 'Otro cupón', data: { link: 'cart/AHORRA150' } });
  await press(app, 'Otro cupón');
  await page.getByText('Tu bolsa ya tiene el cupón BIENVENIDA10.').waitFor();
});

journey('A coupon that came before her bag reached its minimum holds once it does', async (app) => {
  const { page, signIn, open } = app;
  await signIn('member');
  await fillBag(app, { [SNEAKER]: 1 });
  app.expectProblems(/404: PUT .*AHORRA150$/);
  await open('/cart/AHORRA150');
  await page.getByText('Cupón invalido!').waitFor();
  await fillBag(app, { [SNEAKER]: 1 });
  await open('/cart');
  await page.getByText('Total: $1,348').waitFor();
  await press(app, 'Quitar cupón AHORRA150');
  await page.getByText('Total: $1,498').waitFor();

  // When her bag loses it, she reads which coupon that was, and no second message covers it.
  await open('/cart/AHORRA150');
  await page.getByText('Total: $1,348').waitFor();
  await press(app, 'Remover');
  await page.waitForFunction(() => localStorage.getItem('linkedCoupon')?.includes('refusedWith'));
  await page.getByText('Tu cupón AHORRA150 ya no es válido para tu bolsa.').waitFor();
  await press(app, 'Agregar');
  await page.getByText('Total: $1,348').waitFor();
  await press(app, 'Quitar cupón AHORRA150');
  await page.getByText('Total: $1,498').waitFor();

  // One that is refused is told of once, not with every piece that she adds.
  app.expectProblems(/404: PUT .*NADA$/);
  await open('/cart/NADA');
  const refused = page.getByText('Cupón invalido!');
  await refused.click();
  await refused.waitFor({ state: 'detached' });
  for (let pieces = 3; pieces < 5; pieces++) {
    const refusal = page.waitForResponse(/coupons\/NADA$/);
    await press(app, 'Agregar');
    await refusal;
  }
  expect(await refused.count()).toBe(0);
});

journey(
  'Whoever asks again whether her address is served sees that the shop is being asked',
  async (app) => {
    const { page, signIn, fail, hold, expectProblems } = app;
    await signIn('customer');
    await fillBag(app, { [SNEAKER]: 1 });
    await app.open('/cart');
    expectProblems(/500: GET .*\/estimates/);
    await fail({ method: 'GET', path: '/v1/estimates', status: 500 });
    await press(app, 'Pagar | Apartar');
    const again = page.getByText('Volver a consultar los envíos');
    await again.waitFor();
    const answer = await hold('GET', '/v1/estimates');
    await again.click();
    await page.getByText('Consultando los envíos…').waitFor();
    await answer();
    await press(app, 'Continuar con esta dirección');
  },
);

journey('An abandoned delivery changes nothing in the next checkout', async (app) => {
  const { page, signIn, hold } = app;
  await signIn('customer');
  await fillBag(app, { [SNEAKER]: 1 });
  await app.open('/cart');
  const tellEstimate = await hold('GET', '/v1/estimates');
  await press(app, 'Pagar | Apartar');
  await page
    .getByTestId('continue-with-this-address')
    .and(page.locator('[aria-busy=true]'))
    .waitFor();
  await tellEstimate();
  await page
    .getByText(/Entrega estimada/)
    .first()
    .waitFor();

  // While it is sent, nothing in the step opens.
  const accept = await hold('POST', '/v1/carts/*');
  const isSending = page.waitForRequest(/shipping-information/);
  const sent = page.waitForResponse(/shipping-information/);
  await press(app, 'Continuar con esta dirección');
  await isSending;
  await page.getByText('Editar', { exact: true }).first().click({ force: true });
  expect(await page.getByRole('dialog').count()).toBe(0);

  // A product opened in the bag leads back to the bag.
  await page.goBack();
  await page.getByTestId('nameCartItemTestID').click();
  await page.getByRole('button', { name: 'Volver', exact: true }).last().click();
  await accept();
  await sent;
  await press(app, 'Pagar | Apartar');
  await chooseDelivery(app, /Entrega en Tienda/);
  await press(app, 'Ver en el mapa');
  await page
    .getByRole('dialog')
    .getByRole('radio', { name: /Nezahualcóyotl/ })
    .click();
  await page.goBack();
  await press(app, 'Siguiente');
  await page.getByText(/Recoger en Tienda Nezahualcóyotl/).waitFor();
  await seeTotal(app, '$959');
});

journey('The way back from an order leads home, whatever she opened first', async (app) => {
  await app.signIn('member');
  await fillBag(app, { [SNEAKER]: 1 });
  const page = await app.context.newPage();
  const tab = { ...app, page };
  await page.goto('/productos/tenis-casual-amapola-412343');
  await page.getByRole('button', { name: 'Carrito' }).filter({ visible: true }).click();
  await press(tab, 'Pagar | Apartar');
  await press(tab, 'Continuar con esta dirección');
  await press(tab, 'Continuar con la revisión del pedido');
  await press(tab, 'Pagar');
  await payOnWeb(tab, /4242/);
  await page.getByText('Tu pedido ha sido confirmado con éxito').waitFor();
  await page.goBack();
  await page.waitForURL('/');
  await page.getByText('Compra por categoría').waitFor();
});
