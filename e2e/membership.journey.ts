import { findPlace } from './addressSteps';
import { fillBag, findProvider, payAsVisitor, payOnWeb } from './checkoutSteps';
import { newMember, tellContact, tellPassword, tellPerson } from './joinSteps';
import { journey } from './journey';
import { enter, press, tryPassword } from './signInSteps';

const MEMBERS_TABS = ['Inicio', 'Vender', 'Catálogos', 'Tiendas'];

journey(
  'A visitor becomes a member in one sitting, whatever she changes on the way',
  async (app) => {
    app.expectProblems(/answer 404: POST .*\/v1\/customers\/(email|rfc)$/);
    app.expectProblems(/answer 500: POST .*\/identity$/);
    const { page } = app;
    await app.open('/productos/zapato-de-vestir-canela-425478');
    await page
      .getByRole('button', { name: /^Talla/ })
      .first()
      .click();
    await press(app, 'Agregar a bolsa');
    await page.getByText('Ver bolsa (1)').waitFor();

    await app.open('/login/onboarding/AMIGA1');
    await tellContact(app);
    const surname = page.getByRole('textbox', { name: 'Ingresar Apellido materno *' });
    await surname.fill('Sosa');
    await page.goBack();
    await press(app, 'Continuar');
    // Nothing that she has typed is lost on the way back, confirmed or not.
    await surname.waitFor();
    expect(await surname.inputValue()).toBe('Sosa');
    await tellPerson(app);
    const street = page.getByRole('textbox', { name: 'Ingresar Calle *' });
    await findPlace(page, '06000');
    await street.fill('Donceles');
    expect(await page.getByTestId('selectColonyTestID').inputValue()).toBe('Centro');
    await press(app, 'Volver');
    await page.getByRole('checkbox').click();
    await press(app, 'Continuar');
    await street.waitFor();
    expect(await street.inputValue()).toBe('Donceles');
    await app.fail({ method: 'POST', path: '/identity', status: 500, times: 1 });
    const makeAccount = await app.hold('POST', '/v1/customers');
    await page.getByRole('textbox', { name: 'Ingresar Número exterior *' }).fill('12');
    await page.getByRole('textbox', { name: 'Ingresar Referencia *' }).fill('Portón verde');
    await press(app, 'Continuar');
    // While her account is made, "back" does nothing.
    await page.goBack();
    await makeAccount();
    await page.getByText('Tu cuenta ya está creada').waitFor();
    await press(app, 'Intentar de nuevo');
    const packages = page.getByRole('button', { name: 'Seleccionar', exact: true });
    await packages.first().waitFor();

    // She thinks of a better password, and doesn't wait until her address is open again.
    const tellPlace = await app.hold('GET', '/v1/addresses');
    await page.goBack();
    await press(app, 'Volver');
    await tellPlace();
    await tellPassword(app, 'otraclave99');
    await page.getByRole('checkbox').click();
    await press(app, 'Continuar');
    await page.getByText('Colonia *').waitFor();
    await press(app, 'Continuar');

    await packages.nth(1).click();
    await page.getByText('$228').waitFor();
    await page.getByText('Verificado').waitFor();
    await press(app, 'Pagar');
    await (await findProvider(app)).getByText('Cancelar y volver a la tienda').click();
    await page.getByText('Tu pago no se realizó').waitFor();
    await press(app, 'Reintentar pagar');
    await payOnWeb(app, /4242/);
    await page.getByText('Tu pago se realizó con éxito').waitFor();
    await press(app, 'Empezar');
    await page.getByRole('tab', { name: 'Vender' }).waitFor();
    expect(await page.getByRole('tab').allInnerTexts()).toEqual(MEMBERS_TABS);
    // What she wanted as a visitor is there at a member's price.
    await page.getByRole('button', { name: 'Carrito, 1 pieza' }).waitFor();

    await app.context.clearCookies();
    await page.evaluate(() => localStorage.clear());
    await app.open('/login');
    await enter(app, newMember.email);
    await tryPassword(app, 'otraclave99');
    await page.getByRole('tab', { name: 'Vender' }).waitFor();
  },
);

journey('A customer becomes a member, and leaves no package behind before that', async (app) => {
  const { page } = app;
  await app.signIn('customer');
  await fillBag(app, { 41230645: 1 });
  await app.open('/login/onboarding');
  await press(app, 'Continuar');
  const first = page.getByRole('button', { name: 'Seleccionar', exact: true }).first();
  await first.click();
  await page.getByText('Total a pagar ahora').waitFor();
  // The page is loaded anew: her bag has what it had before, and nothing of the package.
  await app.open('/cart');
  await page.getByText('Bolsa de compras (1)').waitFor();

  await app.open('/login/onboarding');
  await press(app, 'Continuar');
  await first.click();
  await page.getByText('Total a pagar ahora').waitFor();
  // A message leads to her bag, which has nothing of the package: she leaves its payment, or stays.
  const tapMessage = async () => {
    await app.control('POST', 'push', { title: 'Tu bolsa te espera', data: { link: 'cart' } });
    await press(app, 'Tu bolsa te espera');
  };
  await tapMessage();
  await press(app, 'Quedarme');
  await page.getByText('Total a pagar ahora').waitFor();
  await tapMessage();
  await press(app, 'Salir');
  await page.getByText('Bolsa de compras (1)').waitFor();

  await app.open('/login/onboarding');
  await press(app, 'Continuar');
  await first.click();
  await press(app, 'Consultar saldo y crédito');
  await page.getByRole('checkbox', { name: /saldo/ }).click();
  await page.getByText('$0', { exact: true }).waitFor();
  // As a member she may have credit, which home asks about.
  const credit = page.waitForRequest(/disponibilidad/);
  await press(app, 'Pagar');
  await page.getByText('¡Bienvenid@ Mariana!').waitFor();
  await press(app, 'Empezar');
  await credit;
  await page.getByRole('tab', { name: 'Vender' }).waitFor();
});

journey('Where nobody delivers, printed catalogs go to another address', async (app) => {
  app.expectProblems(/answer 404: GET .*estimates/);
  const { page } = app;
  await app.signIn('customer');
  await app.open('/login/onboarding');
  await press(app, 'Continuar');
  const printed = page.getByRole('button', { name: 'Seleccionar', exact: true }).nth(1);
  await app.fail({ method: 'GET', path: '/v1/estimates/', status: 404, times: 2 });
  await printed.click();
  await press(app, 'Elegir otro paquete');
  await printed.click();
  await press(app, 'Cambiar dirección');
  await press(app, 'Validar');
  await press(app, 'Continuar');
  await page.getByText('$228').waitFor();
  await page.getByLabel(/Calle/).waitFor({ state: 'detached' });
});

journey('The back button takes back one step at a time, and never a payment', async (app) => {
  const { page } = app;
  await app.signIn('customer');
  await app.open();
  await app.open('/login/onboarding');
  const contact = page.getByText('Comprueba si tus datos son correctos');
  const packages = page.getByRole('button', { name: 'Seleccionar', exact: true });
  await press(app, 'Continuar');
  await packages.first().click();
  await page.getByText('Total a pagar ahora').waitFor();

  await page.goBack();
  await packages.first().waitFor();
  await page.goBack();
  await contact.waitFor();
  await press(app, 'Continuar');
  // Another one takes the first one's place, without a question.
  await packages.nth(1).click();
  await page.getByText('$228').waitFor();

  const order = await app.hold('POST', '/v1/orders/');
  const isPaying = page.waitForRequest(/orders\/$/);
  await press(app, 'Pagar');
  await isPaying;
  await page.goBack();
  await order();
  await payOnWeb(app, /4242/);
  await page.getByText('Tu pago se realizó con éxito').waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Inicio' }).waitFor();
});

journey('A member who comes to renew signs in first, and can pay with a voucher', async (app) => {
  const { page } = app;
  await app.open('/login/reaffiliate/true');
  await enter(app, 'renovar@corvessa.example');
  await tryPassword(app, 'renovar123');
  await page.getByText('Renueva tu vigencia').waitFor();
  await press(app, 'Continuar');
  await page.getByRole('button', { name: 'Seleccionar', exact: true }).first().click();
  await page.getByText('Total a pagar ahora').waitFor();
  await press(app, 'Pagar');
  await payOnWeb(app, /OXXO/);
  await page.getByText('Hemos registrado tu orden con éxito').waitFor();

  // She comes back to it when its time is over, and orders it anew.
  const number = await page.getByText(/^Pedido #/).innerText();
  // Until the shop has put her bag away, she would pay anew without a look at it.
  await page.waitForFunction(() =>
    localStorage.getItem('sentOrder')?.includes('"isRegistered":true'),
  );
  await app.control('POST', `orders/${number.replace(/\D/g, '')}/expiry`);
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await press(app, 'Reintentar pagar');
  await page.getByText('Total a pagar ahora').waitFor();
  await press(app, 'Pagar');
  await payOnWeb(app, /OXXO/);
  await page.getByText('Hemos registrado tu orden con éxito').waitFor();
  await press(app, 'Empezar');
  await page.getByRole('tab', { name: 'Vender' }).waitFor();
});

journey(
  'A visitor opens a plain account, and what she typed twice goes to the backend alone',
  async (app) => {
    app.expectProblems(/answer 404: POST .*\/v1\/customers\/email$/);
    const { page } = app;
    const { email, password } = newMember;
    const fill = (label: string, text: string) =>
      page.getByRole('textbox', { name: `Ingresar ${label}` }).fill(text);
    const whose = page.getByRole('textbox', { name: 'Ingresa ID Socia o Correo electrónico' });
    await payAsVisitor(app);
    await whose.fill('ana@mistyped.example');
    await press(app, 'Crea tu cuenta');
    await fill('Nombre', 'Ana');
    await fill('Apellido paterno', 'Ruiz');
    await fill('Apellido materno', 'Sosa');
    await fill('Correo electrónico *', email);
    await fill('Confirmación de correo', email);
    await tellPassword(app, password);
    await press(app, 'Cerrar');
    await press(app, 'Quedarme');
    await page.getByRole('checkbox').click();
    await press(app, 'Continuar');
    await findPlace(page, '06000');
    await fill('Calle', 'Donceles');
    await fill('Número exterior', '12');
    await fill('Número telefónico', '5512345678');
    await fill('Referencia', 'Portón verde');
    const creation = page.waitForRequest('**/v1/customers');
    await press(app, 'Crear cuenta');
    expect((await creation).postDataJSON()).toMatchObject({
      mobile_telephone: '5512345678',
      emailConfirm: email,
      passwordConfirm: password,
    });
    await page.getByText('Usuario creado exitosamente!').waitFor();
    // Her bag waits for her to sign in, with the account that she has just made.
    await page.getByText('Ingresar a mi cuenta').waitFor();
    expect(await whose.inputValue()).toBe(email);
    const records = await (await app.control('GET', 'records')).text();
    const stored = await page.evaluate(() => JSON.stringify(localStorage));
    expect(records + stored).not.toMatch(new RegExp(`${password}|emailConfirm`));
  },
);

journey(
  'A member who sets out to join hears that she is one, not that she must renew',
  async (app) => {
    const { page } = app;
    await app.open('/login/onboarding');
    await page.getByRole('textbox', { name: /Correo/ }).fill('socia@corvessa.example');
    await page.getByRole('textbox', { name: /celular/ }).fill('5511100001');
    await press(app, 'Continuar');
    await press(app, 'Iniciar sesión');
    await enter(app, 'socia@corvessa.example');
    await tryPassword(app, 'socia123');
    await page.getByText('Ya eres soci@').waitFor();
  },
);
